import { type ComponentProps, useRef } from 'react'
import { type GestureResponderEvent, Pressable as NativePressable } from 'react-native'

/** The parts of a press event that phones and browsers provide. */
interface Tap {
  pageX?: number
  pageY?: number
  /** Time of the event on phones. Browsers call it `timeStamp`. */
  timestamp?: number
  timeStamp?: number
  /** Browsers count successive clicks at the same place here. 0 for a key. */
  detail?: number
  pointerType?: string
}

const DOUBLE_TAP_MS = 300
const SAME_PLACE = 40

let last = { pressed: {}, time: 0, x: Number.NaN, y: Number.NaN, hasGoneOn: false }

/**
 * True if the first half of a double tap has pressed something else. A third tap right after it also counts as part of the double
 * tap.
 */
function isSecondHalf(pressed: object, tap: Tap): boolean {
  // A busy phone reports both taps late, but with their real times.
  const time = tap.timestamp ?? tap.timeStamp ?? Date.now()
  const { pageX: x = Number.NaN, pageY: y = Number.NaN, detail = 0, pointerType } = tap
  // Of three quick clicks, the second one may not have hit a button.
  const isCountedTwice = detail > 0 && (detail % 2 === 0 || time - last.time < DOUBLE_TAP_MS * (detail - 1))
  // Browsers don't count touches.
  const isByFinger = tap.detail !== 0 && pointerType !== 'mouse'
  const isSoon = time - last.time < DOUBLE_TAP_MS && Math.hypot(x - last.x, y - last.y) < SAME_PLACE
  const isSecond = last.pressed !== pressed && (isCountedTwice || (isSoon && (isByFinger || last.hasGoneOn)))
  last = { pressed: isSecond ? last.pressed : pressed, time, x, y, hasGoneOn: isSecond }
  return isSecond
}

type Press = (event: GestureResponderEvent) => void

/**
 * Ignores the second half of a double tap if the first half has pressed something else. Otherwise, it would press a button that
 * has just appeared. A button that is itself pressed twice receives both presses. If the same button is used for successive
 * steps, give it a different `key` for each step.
 */
export function useTap(onPress?: Press | null): Press | undefined {
  const self = useRef(null)
  if (!onPress) return undefined
  return event => {
    if (!isSecondHalf(self, event?.nativeEvent ?? {})) onPress(event)
  }
}

/** React Native's `Pressable`, with the double-tap check of `useTap`. */
export const Pressable = ({ onPress, ...props }: ComponentProps<typeof NativePressable>) => (
  <NativePressable {...props} onPress={useTap(onPress)} />
)
