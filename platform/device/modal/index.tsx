import { useReducedMotion } from '@app/device/reduced-motion'
import { type ModalProps, Modal as SystemModal } from 'react-native'
import { KeyboardPath } from './KeyboardPath'
import { useReopening } from './onTop'
import { useTurn, WindowTurns } from './turns'

export { WindowTurns } from './turns'

interface Props extends ModalProps {
  /** What opens later doesn't cover it: for what has to be answered first. */
  staysOnTop?: boolean
}

/**
 * Above everything else: React Native's, with a name and a way back for the keyboard, and without a slide for who wants none.
 * On an iPhone it waits until the windows before it have gone.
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
      <WindowTurns>{children}</WindowTurns>
    </SystemModal>
  )
}
