import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'

/** True while VoiceOver or TalkBack is on. Browsers don't tell. */
export function useScreenReader(): boolean {
  const [isOn, setOn] = useState(false)
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setOn, () => {})
    const listening = AccessibilityInfo.addEventListener('screenReaderChanged', setOn)
    return () => listening.remove()
  }, [])
  return isOn
}
