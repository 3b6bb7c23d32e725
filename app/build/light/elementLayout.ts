import { type RefObject, useLayoutEffect } from 'react'

type Report = (event: object) => void

/** Where an element lies in its parent. */
function placeOf(element: HTMLElement) {
  const { offsetLeft: x, offsetTop: y, offsetWidth: width, offsetHeight: height, offsetParent, parentElement: parent } = element
  if (!parent || offsetParent !== parent)
    return { x: x - (parent?.offsetLeft ?? 0), y: y - (parent?.offsetTop ?? 0), width, height }
  return { x: x + parent.clientLeft - parent.scrollLeft, y: y + parent.clientTop - parent.scrollTop, width, height }
}

const reports = new WeakMap<Element, Report>()
let observer: ResizeObserver | undefined

/** The browser tells of all changes at once, right after it has worked out the layout: nothing is measured anew here. */
const getObserver = () =>
  (observer ??= new ResizeObserver(entries => {
    for (const { target } of entries) {
      reports.get(target)?.({ nativeEvent: { layout: placeOf(target as HTMLElement), target }, timeStamp: Date.now() })
    }
  }))

/**
 * Reports the place and size of a view, as `onLayout` wants it. The library's own version walks up the whole page twice for
 * every view, in a task of its own: that took longer than drawing a list.
 */
export default function useElementLayout(ref: RefObject<HTMLElement | null>, onLayout?: Report | null) {
  useLayoutEffect(() => {
    const element = ref.current
    if (element && onLayout) reports.set(element, onLayout)
    else if (element) reports.delete(element)
  }, [ref, onLayout])

  const isObserved = Boolean(onLayout)
  useLayoutEffect(() => {
    const element = ref.current
    if (!element || !isObserved) return
    getObserver().observe(element)
    return () => getObserver().unobserve(element)
  }, [ref, isObserved])
}
