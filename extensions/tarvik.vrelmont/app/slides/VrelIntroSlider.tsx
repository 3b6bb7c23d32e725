import { bindStyle, type Styled, Text, TouchableOpacity, textGrowth, View, variable } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import { useRef, useState } from 'react'
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ext } from '../names'
import { t } from '../texts'
import { AppStartAnimation } from './AppStartAnimation'
import { OnboardingOneScreen, OnboardingSlide, type Slide } from './OnboardingSlide'

export interface VrelIntroSliderProps {
  closeOnboarding: () => void
  slides: Slide[]
  /** Shows all slides on one page. */
  hasOneScreenInfo?: boolean
  showStartAnimation?: boolean
}

/** The introduction for new customers, as slides that can be skipped. */
export const VrelIntroSlider = bindStyle(ext('VrelIntroSlider'))<VrelIntroSliderProps>(props => {
  const { slides, closeOnboarding, hasOneScreenInfo, showStartAnimation = false, style } = props
  const [isAnimationOn, setAnimationOn] = useState(showStartAnimation)
  if (isAnimationOn) return <AppStartAnimation onAnimationDone={() => setAnimationOn(false)} />
  if (hasOneScreenInfo) return <OnboardingOneScreen slides={slides} closeOnboarding={closeOnboarding} />
  return <Slides slides={slides} closeOnboarding={closeOnboarding} style={style} />
})

/** Height of the bar below a slide's texts, in px. */
const BAR_HEIGHT = 75
const DOT = 10
/** Limits how much the phone can enlarge the buttons' texts: two buttons have to fit on the smallest phone. */
const MAX_TEXT_SCALE = 1.6
const page = { flex: 1 }
const bar = {
  position: 'absolute',
  bottom: 0,
  left: 0,
  right: 0,
  paddingHorizontal: 16,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
}
const dot = { width: DOT, height: DOT, borderRadius: DOT / 2, marginHorizontal: 4 }
// Centres the dots between the buttons. If the text size is large, the buttons need the whole bar, so the dots are hidden.
const dots = () => ({
  bottom: (BAR_HEIGHT - DOT) / 2,
  minHeight: 0,
  ...(textGrowth() > 1.3 && { display: 'none' }),
})

type SlidesProps = Pick<VrelIntroSliderProps, 'slides' | 'closeOnboarding'> & Styled<'tarvik.vrelmont.VrelIntroSlider'>

function Slides({ slides, closeOnboarding, style }: SlidesProps) {
  const window = useWindowDimensions()
  // Measures the available size. Below a header, it is smaller than the window.
  const [{ width, height }, setSize] = useState({ width: window.width, height: window.height })
  const { bottom } = useSafeAreaInsets()
  const carousel = useRef<{ next: () => void; previous: () => void }>(null)
  const [index, setIndex] = useState(0)
  const isLast = index >= slides.length - 1

  // The theme only has padding above the label. The same padding below centres it.
  const centred = { paddingBottom: style.onboardingBackText?.paddingTop }
  const textButton = (testID: string, label: string, onPress: () => void) => (
    <TouchableOpacity testID={testID} accessibilityLabel={label} hitSlop={12} style={centred} onPress={onPress}>
      <Text maxFontSizeMultiplier={MAX_TEXT_SCALE} style={style.onboardingBackText}>
        {label}
      </Text>
    </TouchableOpacity>
  )
  const filledButton = (testID: string, label: string, onPress: () => void) => (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      style={style.onboardingButton}
      onPress={onPress}
    >
      <Text maxFontSizeMultiplier={MAX_TEXT_SCALE} style={style.onboardingButtonText}>
        {label}
      </Text>
    </TouchableOpacity>
  )
  return (
    <View
      testID="onboarding"
      style={{ ...page, backgroundColor: variable('onboardingBackgroundColor') }}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout)}
    >
      <Carousel
        ref={carousel}
        width={width}
        height={height - bottom}
        loop={false}
        dot={<View style={{ ...dot, ...style.dotStyle }} />}
        activeDot={<View style={{ ...dot, ...style.activeDotStyle }} />}
        pagination={dots()}
        onIndexChange={setIndex}
      >
        {slides.map((slide, at) => (
          // The position is a safe key, because the slides never change order.
          <OnboardingSlide key={slide.key ?? `slide${at}`} item={slide} dimensions={{ width }} />
        ))}
      </Carousel>
      <View style={{ ...bar, height: BAR_HEIGHT, marginBottom: bottom }}>
        {index > 0
          ? textButton('button.prev', t('vrelIntroSlider.onboardingPreviousLabel'), () => carousel.current?.previous())
          : textButton('button.skip', t('vrelIntroSlider.onboardingSkipLabel'), closeOnboarding)}
        {isLast
          ? filledButton('button.done', t('vrelIntroSlider.onboardingDoneLabel'), closeOnboarding)
          : filledButton('button.next', t('vrelIntroSlider.onboardingNextLabel'), () => carousel.current?.next())}
      </View>
    </View>
  )
}
