import { type RefObject, useEffect, useEffectEvent } from 'react'

const DRAG_THRESHOLD = 5

type Scroller = RefObject<{ getScrollableNode?(): unknown } | null>

/**
 * Lets customers drag a scroll view or list sideways with the mouse. Fingers and keys can already scroll it. Has no effect on
 * phones.
 */
export function useMouseDrag(
  view: Scroller,
  isSideways = true,
  onHold: (isHeld: boolean, element: HTMLElement) => void = () => {},
): void {
  const hold = useEffectEvent(onHold)
  useEffect(() => {
    const element = isSideways && view.current?.getScrollableNode?.()
    // Phones have no HTML elements.
    if (!globalThis.HTMLElement || !(element instanceof HTMLElement)) return undefined
    return dragWithMouse(element, isHeld => hold(isHeld, element))
  }, [view, isSideways])
}

/**
 * Lets customers scroll an element sideways by dragging it with the mouse. `onHold` is called when a drag starts and when it
 * ends. Returns a function that removes the listeners.
 */
export function dragWithMouse(element: HTMLElement, onHold: (isHeld: boolean) => void): () => void {
  let start: { x: number; left: number } | undefined
  let moved = false

  const down = (event: PointerEvent) => {
    if (event.pointerType === 'mouse' && event.button === 0) start = { x: event.clientX, left: element.scrollLeft }
    moved = false
  }
  const move = (event: PointerEvent) => {
    if (!start) return
    const distance = event.clientX - start.x
    if (!moved && Math.abs(distance) <= DRAG_THRESHOLD) return
    if (!moved) onHold(true)
    moved = true
    element.scrollLeft = start.left - distance
  }
  const up = () => {
    if (start && moved) onHold(false)
    start = undefined
  }
  /** Browsers send a click at the end of a drag. It must not press anything. Clicks with the keyboard have the `detail` 0. */
  const click = (event: MouseEvent) => {
    if (moved && event.detail > 0) event.stopPropagation()
  }
  const noPictureDrag = (event: DragEvent) => event.preventDefault()

  element.addEventListener('pointerdown', down)
  window.addEventListener('pointermove', move)
  window.addEventListener('pointerup', up)
  element.addEventListener('click', click, true)
  element.addEventListener('dragstart', noPictureDrag)
  return () => {
    element.removeEventListener('pointerdown', down)
    window.removeEventListener('pointermove', move)
    window.removeEventListener('pointerup', up)
    element.removeEventListener('click', click, true)
    element.removeEventListener('dragstart', noPictureDrag)
  }
}
