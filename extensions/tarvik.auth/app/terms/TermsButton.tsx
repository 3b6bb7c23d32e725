import { platform } from '@app/device/platform'
import { useState } from 'react'
import { Keyboard } from 'react-native'
import { VrelButton, type VrelButtonProps } from 'tarvik.core-ui/app/buttons/VrelButton'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { TOSModal } from './TOSModal'

/** Waits until the dialog with the terms has closed. Until then, phones can't open a login such as Google's. */
export const termsClosed = () => delay(platform.browser ? 0 : 1)

interface TermsButtonProps extends Omit<VrelButtonProps, 'onPress'> {
  onAccept: () => void
  /** Calls `onAccept` without asking. For terms that customers accept elsewhere. */
  skipTerms?: boolean
  /** If this returns false, a press does nothing, for example because the form is incomplete. */
  isReady?: () => boolean
}

/** A button that asks for consent to the terms before it calls `onAccept`. */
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
