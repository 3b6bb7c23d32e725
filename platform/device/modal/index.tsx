import { useReducedMotion } from '@app/device/reduced-motion'
import { type ModalProps, Modal as SystemModal } from 'react-native'
import { KeyboardPath } from './KeyboardPath'
import { useTurn, WindowTurns } from './turns'

export { WindowTurns } from './turns'

/**
 * Above everything else: React Native's, with a name and a way back for the keyboard, and without a slide for who wants none.
 * On an iPhone it waits until the windows before it have gone.
 */
export function Modal({ animationType, children, visible = true, ...props }: ModalProps) {
  const isCalm = useReducedMotion()
  const isShown = useTurn(visible)
  return (
    <SystemModal {...props} visible={isShown} animationType={isCalm && animationType === 'slide' ? 'fade' : animationType}>
      <KeyboardPath isOpen={isShown} close={props.onRequestClose as (() => void) | undefined} />
      <WindowTurns>{children}</WindowTurns>
    </SystemModal>
  )
}
