import { useEffect, useState } from 'react'
import { DeviceEventEmitter, Platform } from 'react-native'

/**
 * How much of the window the keyboard covers. An iPhone's scroll views and dialogs make room by themselves: there it covers
 * nothing. On Android `KeyboardSupport` has these events sent, for the windows of dialogs, too.
 */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    if (Platform.OS === 'ios') return undefined
    const shown = DeviceEventEmitter.addListener('KeyboardController::keyboardWillShow', event => setHeight(event.height))
    const hidden = DeviceEventEmitter.addListener('KeyboardController::keyboardWillHide', () => setHeight(0))
    return () => {
      shown.remove()
      hidden.remove()
    }
  }, [])
  return height
}
