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

let last = { pressed: {}, time: 0, x: Number.NaN, y: Number.NaN, hasGoneOn: false }

/** Whether the first half of a double tap went to something else. A third tap that follows at once belongs to it, too. */
function isSecondHalf(pressed: object, tap: Tap): boolean {
  // A busy phone hears of both taps late, but knows when they were.
  const time = tap.timestamp ?? tap.timeStamp ?? Date.now()
  const { pageX: x = Number.NaN, pageY: y = Number.NaN, detail = 0, pointerType } = tap
  // Of three quick clicks the second may have met nothing.
  const isCountedTwice = detail > 0 && (detail % 2 === 0 || time - last.time < DOUBLE_TAP_MS * (detail - 1))
  // Browsers don't count the taps of a finger.
  const isByFinger = tap.detail !== 0 && pointerType !== 'mouse'
  const isSoon = time - last.time < DOUBLE_TAP_MS && Math.hypot(x - last.x, y - last.y) < SAME_PLACE
  const isSecond = last.pressed !== pressed && (isCountedTwice || (isSoon && (isByFinger || last.hasGoneOn)))
  last = { pressed: isSecond ? last.pressed : pressed, time, x, y, hasGoneOn: isSecond }
  return isSecond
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
