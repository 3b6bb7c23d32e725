import { type RefObject, useEffect, useRef, useState } from 'react'
import type { RefreshControlProps, View } from 'react-native'

/** Height of the revealed button, in pixels. Letting go beyond this distance starts loading. */
const OPEN = 48
const MAX_PULL = 88
const STAYS_OPEN_MS = 3000
/** Scrolling up to the top with the wheel shouldn't also open the button. It opens only after a pause. */
const WHEEL_RESTS_MS = 250

interface Handlers {
  /** Called with the distance from the start of the touch. Returns false if the content should scroll instead. */
  pull(distance: number): boolean
  release(): void
  open(): void
}

/** Watches touches and the wheel at the top of the scroll view, which is the last child of `place`. */
function followPulls(place: HTMLElement, handlers: RefObject<Handlers>) {
  const scroller = place.lastElementChild as HTMLElement
  // Otherwise, the browser would reload the whole page.
  scroller.style.overscrollBehaviorY = 'contain'
  const isAtTop = () => scroller.scrollTop <= 0
  let start: { x: number; y: number } | undefined
  let isPulling = false
  let lastTurn = 0
  const end = () => {
    if (isPulling) handlers.current.release()
    start = undefined
    isPulling = false
  }
  const listeners = {
    touchstart({ touches: [finger, second] }: TouchEvent) {
      start = finger && !second && isAtTop() ? { x: finger.clientX, y: finger.clientY } : undefined
    },
    touchmove(event: TouchEvent) {
      const finger = event.touches[0]
      if (!start || !finger) return
      const distance = finger.clientY - start.y
      const isSideways = Math.abs(finger.clientX - start.x) > distance
      if (!isPulling && (isSideways || !isAtTop())) start = undefined
      else if (handlers.current.pull(distance)) {
        isPulling = true
        event.preventDefault()
      }
    },
    touchend: end,
    touchcancel: end,
    wheel({ deltaX, deltaY, ctrlKey, timeStamp }: WheelEvent) {
      const hasRested = timeStamp - lastTurn > WHEEL_RESTS_MS
      lastTurn = timeStamp
      // Ignores sideways gestures, which are never exactly level, and pinching, which sets `ctrlKey`.
      const isUpwards = -deltaY > Math.abs(deltaX) && !ctrlKey
      if (isUpwards && hasRested && isAtTop()) handlers.current.open()
    },
  }
  const all = Object.entries(listeners) as [string, EventListener][]
  for (const [name, listener] of all) place.addEventListener(name, listener, { passive: name !== 'touchmove' })
  return () => {
    for (const [name, listener] of all) place.removeEventListener(name, listener)
  }
}

type Pulled = Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'enabled'>

/** Lets customers pull to refresh in browsers, by touch, wheel or keyboard. `gap` is how far the content is moved down. */
export function usePulling({ refreshing, onRefresh, enabled = true }: Pulled) {
  const place = useRef<View>(null) as RefObject<(View & HTMLElement) | null>
  const [gap, setGap] = useState(0)
  const [isPulled, setPulled] = useState(false)
  const [isAsked, setAsked] = useState(false)
  const canLoad = enabled && !refreshing

  const load = () => {
    if (!canLoad) return setGap(0)
    setGap(OPEN)
    setAsked(true)
    onRefresh?.()
  }
  const handlers: Handlers = {
    pull(distance) {
      if (!canLoad || (distance <= 0 && !isPulled)) return false
      setPulled(true)
      setGap(Math.max(0, Math.min(distance / 2, MAX_PULL)))
      return true
    },
    release() {
      setPulled(false)
      if (gap >= OPEN) load()
      else setGap(0)
    },
    open() {
      if (canLoad) setGap(OPEN)
    },
  }
  const latest = useRef(handlers)
  latest.current = handlers
  useEffect(() => followPulls(place.current!, latest), [])

  // The spinning icon stays visible while loading and a moment longer, so that quick refreshes can be seen too.
  useEffect(() => {
    if (isPulled || !gap || (isAsked && refreshing)) return undefined
    const close = () => {
      setAsked(false)
      // Stays open while the keyboard focus is on the button.
      if (!place.current!.querySelector(':scope > :first-child :focus-visible')) setGap(0)
    }
    const timer = setTimeout(close, isAsked ? 600 : STAYS_OPEN_MS)
    return () => clearTimeout(timer)
  }, [gap, isPulled, isAsked, refreshing])

  const leave = () => {
    if (!isAsked) setGap(0)
  }
  return { place, gap, isPulled, isBusy: isAsked, open: handlers.open, leave, load }
}
