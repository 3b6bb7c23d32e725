import { useReducedMotion } from '@app/device/reduced-motion'
import { type ModalProps, Modal as SystemModal } from 'react-native'
import { KeyboardPath } from './KeyboardPath'
import { useReopening } from './onTop'
import { useTurn, WindowTurns } from './turns'

export { WindowTurns } from './turns'

interface Props extends ModalProps {
  /** Keeps this dialog above all others, even those that open later. For questions that must be answered first. */
  staysOnTop?: boolean
}

/**
 * React Native's modal, with some additions. In browsers, it has a name and handles the keyboard focus. On iPhones, it only opens
 * when earlier modals have closed. It doesn't slide in if the customer prefers reduced motion.
 */
export function Modal({ animationType, children, visible = true, staysOnTop = false, ...props }: Props) {
  const isCalm = useReducedMotion()
  const isShown = useTurn(visible)
  const reopening = useReopening(isShown, staysOnTop)
  return (
    <SystemModal
      key={reopening}
      {...props}
      visible={isShown}
      animationType={isCalm && animationType === 'slide' ? 'fade' : animationType}
    >
      <KeyboardPath isOpen={isShown} close={props.onRequestClose as (() => void) | undefined} />
      <WindowTurns isOpen={isShown}>{children}</WindowTurns>
    </SystemModal>
  )
}
