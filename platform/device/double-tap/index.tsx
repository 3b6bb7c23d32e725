import { type ComponentProps, useRef } from 'react'
import { type GestureResponderEvent, Pressable as NativePressable } from 'react-native'

/** What phones and browsers tell of a press. */
interface Tap {
  pageX?: number
  pageY?: number
  /** Phones write it small. */
  timestamp?: number
  timeStamp?: number
  /** Browsers count the clicks that follow each other at one place; a key counts none. */
  detail?: number
  pointerType?: string
}

const DOUBLE_TAP_MS = 300
const SAME_PLACE = 40

let last = { pressed: {}, time: 0, x: Number.NaN, y: Number.NaN }

/** Whether the first half of a double tap went to something else. */
function isSecondHalf(pressed: object, tap: Tap): boolean {
  // A busy phone hears of both taps late, but knows when they were.
  const time = tap.timestamp ?? tap.timeStamp ?? Date.now()
  const { pageX: x = Number.NaN, pageY: y = Number.NaN, detail, pointerType } = tap
  const isCountedTwice = detail ? detail % 2 === 0 : false
  // Browsers don't count the taps of a finger.
  const isByFinger = detail !== 0 && pointerType !== 'mouse'
  const isSoon = isByFinger && time - last.time < DOUBLE_TAP_MS && Math.hypot(x - last.x, y - last.y) < SAME_PLACE
  if (last.pressed !== pressed && (isCountedTwice || isSoon)) return true
  last = { pressed, time, x, y }
  return false
}

type Press = (event: GestureResponderEvent) => void

/**
 * The second half of a double tap presses nothing that the first half has just brought up or uncovered. What is pressed twice
 * itself hears of both: where one button serves the next step, too, give it a `key` by step.
 */
export function useTap(onPress?: Press | null): Press | undefined {
  const self = useRef(null)
  return onPress ? event => void (isSecondHalf(self, event?.nativeEvent ?? {}) || onPress(event)) : undefined
}

/** React Native's, by that rule. */
export const Pressable = ({ onPress, ...props }: ComponentProps<typeof NativePressable>) => (
  <NativePressable {...props} onPress={useTap(onPress)} />
)
