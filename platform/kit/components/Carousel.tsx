import { isMotionReduced, useReducedMotion } from '@app/device/reduced-motion'
import {
  Children,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { useMouseDrag } from './dragWithMouse'
import type { CarouselProps } from './PageIndicators'
import { PageIndicators } from './PageIndicators'
import { Spinner } from './progress'

const SETTLED_MS = 90
/** Style of the spinner that replaces pages which aren't rendered yet, for example after several quick swipes. */
const waiting = { flex: 1 }

/**
 * Shows one child at a time. Customers swipe to the next one, with the browser's own scrolling and snapping. The `ref` has
 * `next()` and `previous()`.
 */
export const Carousel = bindStyle('brivola.ui.Carousel')<CarouselProps>(props => {
  const pages = Children.toArray(props.children)
  const { width, height, style, testID } = props
  return (
    <View testID={testID} style={[leafStyle(style), { width, height, flexShrink: 0 }]}>
      {pages.length > 1 ? <Pages key={pages.length} {...props} pages={pages} /> : pages}
    </View>
  )
})

function Pages({ pages, width, height, index = 0, onIndexChange, ...props }: CarouselProps & { pages: ReactNode[] }) {
  const { loop = true, swipe = true, interval = 0, dot, activeDot, pagination, ref } = props
  const scroller = useRef<ScrollView>(null)
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [current, setCurrent] = useState(index)
  const count = pages.length
  // For looping, the last page is repeated before the first one, and the first page after the last one.
  const slides = loop ? [count - 1, ...pages.keys(), 0] : [...pages.keys()]
  const slideOf = (page: number) => (loop ? page + 1 : page)

  /** While customers hold the pages with a finger or the mouse, the pages don't move by themselves. */
  const [isHeld, setHeld] = useState(false)
  const prefersReducedMotion = useReducedMotion()
  const seconds = prefersReducedMotion ? 0 : interval

  const scrollTo = (slide: number, animated: boolean) =>
    scroller.current?.scrollTo({ x: slide * width, animated: animated && !prefersReducedMotion })
  const step = (by: number) => {
    const slide = slideOf(current) + by
    if (slide >= 0 && slide < slides.length) scrollTo(slide, true)
  }
  const latestStep = useRef(step)
  latestStep.current = step

  function settle(x: number) {
    if (isHeld) return
    setSnapping(scroller.current, true)
    const slide = Math.round(x / width)
    const page = slides[slide] ?? current
    if (slide !== slideOf(page)) scrollTo(slideOf(page), false)
    if (page === current) return
    setCurrent(page)
    onIndexChange?.(page)
  }
  const latestSettle = useRef(settle)
  latestSettle.current = settle

  function settleSoon(x: number) {
    clearTimeout(settling.current)
    settling.current = setTimeout(() => latestSettle.current(x), SETTLED_MS)
  }
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => settleSoon(nativeEvent.contentOffset.x)
  function release(x: number) {
    setHeld(false)
    settleSoon(x)
  }
  const handleTouchEnd = () => release(elementOf(scroller.current)!.scrollLeft)
  useMouseDrag(scroller, swipe, (isDragged, element) => {
    if (isDragged) {
      setHeld(true)
      // With snapping, the browser would pull the page back during the drag, and the page would jump at the end.
      setSnapping(scroller.current, false)
    } else {
      const x = Math.round(element.scrollLeft / width) * width
      scroller.current?.scrollTo({ x, animated: !isMotionReduced() })
      release(x)
    }
  })

  const latestSlide = useRef(0)
  latestSlide.current = slideOf(current)
  // Stays on the same page when the window is resized.
  useLayoutEffect(() => scroller.current?.scrollTo({ x: latestSlide.current * width, animated: false }), [width])
  const jumpTo = useEffectEvent((page: number) => scrollTo(slideOf(page), false))
  // Scrolls to the page that the caller has set with `index`, but only if `index` changes, not on every render.
  useLayoutEffect(() => {
    setCurrent(index)
    jumpTo(index)
  }, [index])
  useEffect(() => () => clearTimeout(settling.current), [])
  useEffect(() => {
    if (!seconds || isHeld) return undefined
    // While the keyboard focus is on a page, that page stays.
    const hasFocus = () => elementOf(scroller.current)?.querySelector(':focus-visible')
    const timer = setInterval(() => {
      if (!hasFocus()) latestStep.current(1)
    }, seconds * 1000)
    return () => clearInterval(timer)
  }, [seconds, isHeld])
  useImperativeHandle(ref, () => ({ next: () => latestStep.current(1), previous: () => latestStep.current(-1) }), [])

  const isNear = (slide: number) => Math.abs(slide - slideOf(current)) <= 1 || (loop && (slide <= 1 || slide >= count))
  return (
    <>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        scrollEnabled={swipe}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        onTouchStart={() => setHeld(true)}
        onTouchEnd={handleTouchEnd}
        onTouchCancel={handleTouchEnd}
        style={{ width, height }}
      >
        {slides.map((page, slide) => (
          <View key={slide} ref={view => setInert(view, slide !== slideOf(page))} style={{ width, height }}>
            {isNear(slide) ? pages[page] : <Spinner aria-hidden style={waiting} />}
          </View>
        ))}
      </ScrollView>
      <PageIndicators
        styleName="overlay-bottom"
        count={count}
        activeIndex={current}
        dot={dot}
        activeDot={activeDot}
        style={pagination}
      />
    </>
  )
}

const elementOf = (scroller: ScrollView | null) => scroller?.getScrollableNode?.() as HTMLElement | undefined

function setSnapping(scroller: ScrollView | null, isOn: boolean): void {
  const element = elementOf(scroller)
  if (element) element.style.scrollSnapType = isOn ? '' : 'none'
}

/** Hides the repeated pages from the Tab key and screen readers. */
function setInert(view: View | null, isInert: boolean): void {
  if (view) (view as unknown as HTMLElement).inert = isInert
}
