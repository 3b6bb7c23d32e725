import { platform } from '@app/device/platform'
import { useState } from 'react'
import { Keyboard } from 'react-native'
import { VrelButton, type VrelButtonProps } from 'tarvik.core-ui/app/buttons/VrelButton'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { TOSModal } from './TOSModal'

/** Phones open no other dialog while that of the terms is still closing: who asks another service waits for this first. */
export const termsClosed = () => delay(platform.browser ? 0 : 1)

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
