import { useReducedMotion } from '@app/device/reduced-motion'
import { type ModalProps, Modal as SystemModal } from 'react-native'
import { KeyboardPath } from './KeyboardPath'
import { useReopening } from './onTop'
import { useTurn, WindowTurns } from './turns'

export { WindowTurns } from './turns'

interface Props extends ModalProps {
  /** Keeps the dialog above others that open later, for questions that must be answered first. */
  staysOnTop?: boolean
}

/**
 * React Native's modal, with a name and focus handling for browsers, and without the slide animation if the customer prefers
 * reduced motion. On iPhones, it waits until earlier modals have closed.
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
