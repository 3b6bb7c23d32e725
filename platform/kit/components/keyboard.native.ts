import { type RefObject, useContext, useEffect, useState } from 'react'
import { DeviceEventEmitter, Dimensions, type HostInstance, Platform } from 'react-native'
import { KeyboardAvoided } from './KeyboardAvoided'

/**
 * Returns the height by which the on-screen keyboard covers the app. Always 0 on iPhones, where scroll views and dialogs make
 * room themselves. On Android, `KeyboardSupport` sends the events that this hook listens to.
 */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    if (Platform.OS === 'ios') return undefined
    const listen = (event: string, heightOf: (event: { height: number }) => number) =>
      DeviceEventEmitter.addListener(`KeyboardController::keyboard${event}`, given => setHeight(heightOf(given)))
    const subscriptions = [
      ...['WillShow', 'DidShow'].map(event => listen(event, ({ height }) => height)),
      ...['WillHide', 'DidHide'].map(event => listen(event, () => 0)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])
  return height
}

type Scroller = RefObject<{ getNativeScrollRef(): unknown } | null>

/** Returns props that keep the focused field of a scroll view or list above the on-screen keyboard. */
export function useKeyboardRoom(view: Scroller, isScrolling = true) {
  const makesRoom = !useContext(KeyboardAvoided) && isScrolling
  const covered = useCoveredPart(view, makesRoom)
  // On Android, the frame gets smaller, and the system then scrolls to the focused field.
  return { automaticallyAdjustKeyboardInsets: makesRoom, frame: covered > 0 && { marginBottom: covered } }
}

function useCoveredPart(view: Scroller, makesRoom: boolean): number {
  const [covered, setCovered] = useState(0)
  const height = useKeyboardHeight()
  useEffect(() => {
    if (!height || !makesRoom) return setCovered(0)
    const keyboardTop = Dimensions.get('window').height - height
    // The measured height doesn't include the current margin, so the margin is added.
    const host = view.current?.getNativeScrollRef() as HostInstance | undefined
    host?.measureInWindow((_x, y, _width, viewHeight) => setCovered(margin => Math.max(0, y + viewHeight + margin - keyboardTop)))
  }, [height, makesRoom, view])
  return covered
}
