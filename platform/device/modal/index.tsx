import { useReducedMotion } from '@app/device/reduced-motion'
import { type ModalProps, Modal as SystemModal } from 'react-native'
import { DialogAccessibility } from './DialogAccessibility'
import { ModalQueueProvider, useMayOpen } from './modalQueue'
import { useReopening } from './onTop'

export { ModalQueueProvider } from './modalQueue'

interface Props extends ModalProps {
  /** Keeps this dialog above all others, even those that open later. */
  staysOnTop?: boolean
}

/**
 * React Native's modal, with a name and focus handling in browsers. On iPhones, it waits until earlier modals have closed, unless
 * it is inside them. It doesn't slide in if the customer prefers reduced motion.
 */
export function Modal({ animationType, children, visible = true, staysOnTop = false, ...props }: Props) {
  const prefersReducedMotion = useReducedMotion()
  const isShown = useMayOpen(visible)
  const reopening = useReopening(isShown, staysOnTop)
  return (
    <SystemModal
      key={reopening}
      {...props}
      visible={isShown}
      animationType={prefersReducedMotion && animationType === 'slide' ? 'fade' : animationType}
    >
      <DialogAccessibility isOpen={isShown} close={props.onRequestClose as (() => void) | undefined} />
      <ModalQueueProvider isOpen={isShown}>{children}</ModalQueueProvider>
    </SystemModal>
  )
}
