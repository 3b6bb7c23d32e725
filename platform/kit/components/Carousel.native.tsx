import { isMotionReduced, useReducedMotion } from '@app/device/reduced-motion'
import { useScreenReader } from '@app/device/screen-reader'
import {
  Children,
  type ReactElement,
  type ReactNode,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react'
import { type AccessibilityActionEvent, Platform, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { type CarouselPanGesture, type CarouselRef, Carousel as Pager } from 'react-native-reanimated-carousel'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import type { CarouselProps } from './PageIndicators'
import { PageIndicators } from './PageIndicators'

/** Shows one child at a time. Customers swipe to the next one. The `ref` has `next()` and `previous()`. */
export const Carousel = bindStyle('brivola.ui.Carousel')<CarouselProps>(props => {
  const pages = Children.toArray(props.children)
  const { width, height, style, testID } = props
  // The carousel needs its own gesture root, because the app's root doesn't receive gestures inside a modal.
  return (
    <GestureHandlerRootView testID={testID} style={[leafStyle(style), { width, height, flexShrink: 0 }]}>
      {pages.length > 1 ? <Pages {...props} pages={pages} /> : pages}
    </GestureHandlerRootView>
  )
})

function Pages({ pages, width, height, index = 0, onIndexChange, ...props }: CarouselProps & { pages: ReactNode[] }) {
  const { loop = true, swipe = true, interval = 0, dot, activeDot, pagination, ref } = props
  const pager = useRef<CarouselRef>(null)
  const prefersReducedMotion = useReducedMotion()
  // Pages must not disappear while they are read out.
  const isReadOut = useScreenReader()
  const [current, setCurrent] = useState(index)
  const positions = useMemo(() => Array.from({ length: pages.length }, (_, position) => position), [pages.length])

  useEffect(() => {
    if (pager.current?.getCurrentIndex() !== index) pager.current?.scrollTo({ index, animated: !isMotionReduced() })
  }, [index])
  useImperativeHandle(ref, () => ({ next: () => pager.current?.next(), previous: () => pager.current?.prev() }), [])

  const show = (page: number) => {
    setCurrent(page)
    if (page !== current) onIndexChange?.(page)
  }
  const shown = Math.min(current, pages.length - 1)
  return (
    <>
      <Pager
        ref={pager}
        data={positions}
        renderItem={({ index: page }) => <View style={{ width, height }}>{pages[page] as ReactElement}</View>}
        defaultIndex={index}
        itemSize={width}
        renderWindowSize={3}
        loop={loop}
        scrollEnabled={swipe}
        autoplay={interval > 0 && !prefersReducedMotion && !isReadOut}
        autoplayInterval={interval * 1000}
        onSnapToItem={show}
        onConfigurePanGesture={leaveVerticalScrolling}
        style={{ width, height }}
      />
      <PageIndicators
        styleName="overlay-bottom"
        count={pages.length}
        activeIndex={shown}
        {...(Platform.OS === 'ios' && forVoiceOver(`${shown + 1} / ${pages.length}`, pager))}
        dot={dot}
        activeDot={activeDot}
        style={pagination}
      />
    </>
  )
}

/** With VoiceOver, customers can't swipe to the next page. Instead, they select the dots and swipe up or down. */
const forVoiceOver = (position: string, pager: RefObject<CarouselRef | null>) => ({
  accessible: true,
  accessibilityRole: 'adjustable' as const,
  accessibilityValue: { text: position },
  onAccessibilityAction({ nativeEvent }: AccessibilityActionEvent) {
    // VoiceOver reads the position at once. With an animation, that would still be the old one.
    if (nativeEvent.actionName === 'increment') pager.current?.next({ animated: false })
    else pager.current?.prev({ animated: false })
  },
})

/** Ignores vertical swipes, so that they scroll the page that contains the carousel. */
function leaveVerticalScrolling(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-10, 10]).failOffsetY([-10, 10])
  gesture.config.touchAction = 'pan-y'
}
