import { useReducedMotion } from '@app/device/reduced-motion'
import { type ModalProps, Modal as SystemModal } from 'react-native'
import { KeyboardPath } from './KeyboardPath'

/** Above everything else: React Native's, with a name and a way back for the keyboard, and without a slide for who wants none. */
export function Modal({ animationType, children, ...props }: ModalProps) {
  const { visible = true, onRequestClose } = props
  const isCalm = useReducedMotion()
  return (
    <SystemModal {...props} animationType={isCalm && animationType === 'slide' ? 'fade' : animationType}>
      <KeyboardPath isOpen={visible} close={onRequestClose as (() => void) | undefined} />
      {children}
    </SystemModal>
  )
}
