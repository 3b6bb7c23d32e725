import { type RefObject, useEffect, useRef, useState } from 'react'
import type { RefreshControlProps, View } from 'react-native'
import { isPageZoomed } from './pageZoom'

/**
 * Height of the revealed refresh button, in pixels. If the content has been pulled down this far, letting go starts a refresh.
 */
const BUTTON_HEIGHT = 48
const MAX_PULL = 88
const STAYS_OPEN_MS = 3000
/**
 * The refresh button only appears if the mouse wheel has rested this long. Otherwise, it would also appear when customers just
 * scroll to the top.
 */
const WHEEL_PAUSE_MS = 250

interface Handlers {
  /** Called with the distance that the finger has moved down. Returns false if the content should scroll instead. */
  pull(distance: number): boolean
  release(): void
  open(): void
}

/**
 * Calls the handlers when customers pull the content down, by touch or wheel. The last child of `container` must be the scroll
 * view.
 */
function followPulls(container: HTMLElement, handlers: RefObject<Handlers>) {
  const scroller = container.lastElementChild as HTMLElement
  // A pull must only move this list, and nothing around it.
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
      // After customers have zoomed in with two fingers, one finger moves the whole page.
      start = finger && !second && isAtTop() && !isPageZoomed() ? { x: finger.clientX, y: finger.clientY } : undefined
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
      const hasPaused = timeStamp - lastTurn > WHEEL_PAUSE_MS
      lastTurn = timeStamp
      // Ignores sideways scrolling, even if it goes slightly upwards. Also ignores pinching, for which browsers set `ctrlKey`.
      const isUpwards = -deltaY > Math.abs(deltaX) && !ctrlKey
      if (isUpwards && hasPaused && isAtTop()) handlers.current.open()
    },
  }
  const all = Object.entries(listeners) as [string, EventListener][]
  for (const [name, listener] of all) container.addEventListener(name, listener, { passive: name !== 'touchmove' })
  return () => {
    for (const [name, listener] of all) container.removeEventListener(name, listener)
  }
}

type Pulled = Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'enabled'>

/** Lets customers pull to refresh in browsers. `gap` is the distance by which the content is moved down. */
export function usePulling({ refreshing, onRefresh, enabled = true }: Pulled) {
  const container = useRef<View>(null) as RefObject<(View & HTMLElement) | null>
  const [gap, setGap] = useState(0)
  const [isPulled, setPulled] = useState(false)
  const [isAsked, setAsked] = useState(false)
  const canLoad = enabled && !refreshing

  const load = () => {
    if (!canLoad) return setGap(0)
    setGap(BUTTON_HEIGHT)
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
      if (gap >= BUTTON_HEIGHT) load()
      else setGap(0)
    },
    open() {
      if (canLoad) setGap(BUTTON_HEIGHT)
    },
  }
  const latest = useRef(handlers)
  latest.current = handlers
  useEffect(() => followPulls(container.current!, latest), [])

  // Closes the gap a moment after loading has finished, so that customers see the spinning icon even if loading was quick.
  useEffect(() => {
    if (isPulled || !gap || (isAsked && refreshing)) return undefined
    const close = () => {
      setAsked(false)
      // The refresh button stays visible while it has the keyboard focus.
      if (!container.current!.querySelector(':scope > :first-child :focus-visible')) setGap(0)
    }
    const timer = setTimeout(close, isAsked ? 600 : STAYS_OPEN_MS)
    return () => clearTimeout(timer)
  }, [gap, isPulled, isAsked, refreshing])

  const leave = () => {
    if (!isAsked) setGap(0)
  }
  return { container, gap, isPulled, isBusy: isAsked, open: handlers.open, leave, load }
}
