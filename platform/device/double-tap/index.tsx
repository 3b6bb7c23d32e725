import { type ComponentProps, useRef } from 'react'
import { type GestureResponderEvent, Pressable as NativePressable } from 'react-native'

/** Data of a press event. Phones and browsers provide different parts of it. */
interface Tap {
  pageX?: number
  pageY?: number
  /** Time of the event on phones. In browsers, it is `timeStamp`. */
  timestamp?: number
  timeStamp?: number
  /** In browsers, the number of quick clicks at the same place so far. 0 if a key was pressed. */
  detail?: number
  pointerType?: string
}

const DOUBLE_TAP_MS = 300
const SAME_PLACE = 40

let last = { pressed: {}, time: 0, x: Number.NaN, y: Number.NaN, wasIgnored: false }

/** Returns whether this tap belongs to a double or triple tap that began on another element. */
function isSecondHalf(pressed: object, tap: Tap): boolean {
  // Uses the time of the event, because a busy phone reports both taps late.
  const time = tap.timestamp ?? tap.timeStamp ?? Date.now()
  const { pageX: x = Number.NaN, pageY: y = Number.NaN, detail = 0, pointerType } = tap
  // `detail` counts quick clicks in a row, even those beside buttons. So `last` can be several clicks ago.
  const isRepeatedClick = detail > 0 && (detail % 2 === 0 || time - last.time < DOUBLE_TAP_MS * (detail - 1))
  // `detail` only counts mouse clicks. For touches, compares the time and place of the taps.
  const isByFinger = tap.detail !== 0 && pointerType !== 'mouse'
  const isNearLast = time - last.time < DOUBLE_TAP_MS && Math.hypot(x - last.x, y - last.y) < SAME_PLACE
  const isSecond = last.pressed !== pressed && (isRepeatedClick || (isNearLast && (isByFinger || last.wasIgnored)))
  last = { pressed: isSecond ? last.pressed : pressed, time, x, y, wasIgnored: isSecond }
  return isSecond
}

type Press = (event: GestureResponderEvent) => void

/**
 * Ignores the second tap of a double tap if the first one pressed another button. This protects buttons that appear under the
 * finger.
 *
 * If a button's task changes when it is pressed, also change its `key`. Otherwise, a double tap runs both tasks.
 */
export function useTap(onPress?: Press | null): Press | undefined {
  const self = useRef(null)
  if (!onPress) return undefined
  return event => {
    if (!isSecondHalf(self, event?.nativeEvent ?? {})) onPress(event)
  }
}

/** Like React Native's `Pressable`, but protected from double taps by `useTap`. */
export const Pressable = ({ onPress, ...props }: ComponentProps<typeof NativePressable>) => (
  <NativePressable {...props} onPress={useTap(onPress)} />
)
