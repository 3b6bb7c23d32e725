import { useState } from 'react'
import { Keyboard } from 'react-native'
import { VrelButton, type VrelButtonProps } from 'tarvik.core-ui/app/buttons/VrelButton'
import { TOSModal } from './TOSModal'

interface TermsButtonProps extends Omit<VrelButtonProps, 'onPress'> {
  onAccept: () => void
  /** Somebody else has asked, or will. */
  skipTerms?: boolean
  /** False when there is no sense in asking yet. */
  isReady?: () => boolean
}

/** A button for what needs the consent to the terms, which it asks for first. */
export function TermsButton({ onAccept, skipTerms = false, isReady = () => true, ...button }: TermsButtonProps) {
  const [isAsking, setAsking] = useState(false)
  function accept() {
    setAsking(false)
    onAccept()
  }
  function press() {
    Keyboard.dismiss()
    if (!isReady()) return
    if (skipTerms) onAccept()
    else setAsking(true)
  }
  return (
    <>
      <TOSModal visible={isAsking} onAccept={accept} onReject={() => setAsking(false)} />
      <VrelButton {...button} onPress={press} />
    </>
  )
}
