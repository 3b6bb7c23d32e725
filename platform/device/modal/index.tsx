import { useReducedMotion } from '@app/device/reduced-motion'
import { NavigationContext, useIsFocused } from '@react-navigation/native'
import { useContext } from 'react'
import { type ModalProps, Modal as SystemModal } from 'react-native'
import { DialogAccessibility } from './DialogAccessibility'
import { ModalQueueProvider, useIsBelowModal, useMayOpen } from './modalQueue'
import { useReopening } from './onTop'

export { ModalQueueProvider } from './modalQueue'

interface Props extends ModalProps {
  /** Keeps this dialog above all others, even those that open later. */
  staysOnTop?: boolean
  /** Set this while the content disappears by an animation of its own. In browsers, it then no longer takes the keyboard focus. */
  isClosing?: boolean
}

/**
 * React Native's modal, with a name and focus handling in browsers. On iPhones, it waits until earlier modals have closed, unless
 * it is inside them. It doesn't slide in if the customer prefers reduced motion.
 *
 * While another screen covers the modal's screen, for example after a tap on a push message, the modal is hidden. Its children
 * then lose their state, so keep what customers type outside the modal.
 */
export function Modal(props: Props) {
  return useContext(NavigationContext) ? <ScreenModal {...props} /> : <AnyModal {...props} />
}

function ScreenModal({ visible = true, ...props }: Props) {
  const isInFront = useIsFocused()
  // If an iPhone closes a modal together with one on top of it, an invisible layer remains and takes all touches.
  const mustStay = useIsBelowModal()
  return <AnyModal {...props} visible={visible && (isInFront || mustStay)} />
}

function AnyModal({ animationType, children, visible = true, staysOnTop = false, isClosing = false, ...props }: Props) {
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
      <DialogAccessibility
        isOpen={isShown}
        takesFocus={isShown && !isClosing}
        close={props.onRequestClose as (() => void) | undefined}
      />
      <ModalQueueProvider isOpen={isShown}>{children}</ModalQueueProvider>
    </SystemModal>
  )
}
