import { memoWithTexts } from '@app/framework'
import { Icon, type Style, Text, TouchableOpacity, View, variable } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import { isDispatchable, useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { t } from 'tarvik.vrelmont/app/texts'
import { featureStyles } from './featureStyles'
import { type FeatureSlide, featureSlides, shownSlides, useVisibleFeatures } from './features'

interface FeatureSliderProps {
  features?: Partial<FeatureSlide>[]
  horizontalOffset?: number
  showIcons?: boolean
  style?: Style
}

const nothing: Partial<FeatureSlide>[] = []

/** Cards that suggest things to do, such as allowing push messages. Dismissed cards never appear again. */
export const FeatureSlider = memoWithTexts((props: FeatureSliderProps) => {
  const { features = nothing, horizontalOffset = 20, showIcons = true } = props
  const [style] = useState(() => featureStyles(props.style))
  const [height, setHeight] = useState(0)
  const screenWidth = useWindowDimensions().width
  const { visible, dismiss } = useVisibleFeatures()
  const slides = shownSlides(featureSlides(), visible, features)
  if (!slides.length) return null

  const width = screenWidth - 2 * horizontalOffset
  const grow = ({ nativeEvent }: LayoutChangeEvent) => setHeight(current => Math.max(current, nativeEvent.layout.height))
  return (
    <View testID="SWIPER" style={{ ...style.container, marginLeft: horizontalOffset, minHeight: height }}>
      <Carousel
        width={width}
        height={height || 1}
        loop={false}
        swipe={visible.length > 1}
        dot={<View style={style.dot} />}
        activeDot={<View style={{ ...style.dot, ...style.activeDot }} />}
        pagination={style.pagination}
        style={height ? undefined : { overflow: 'visible' }}
      >
        {slides.map((slide, index) => (
          // The index is part of the key, because a client may list the same type of card twice.
          <View key={`${slide.type}${index}`} style={{ width }} onLayout={grow}>
            <Slide {...{ slide, width, height, showIcons, style }} onDismiss={() => dismiss(slide.type)} />
          </View>
        ))}
      </Carousel>
    </View>
  )
})

interface SlideProps {
  slide: FeatureSlide
  width: number
  height: number
  showIcons: boolean
  style: ReturnType<typeof featureStyles>
  onDismiss: () => void
}

function Slide({ slide, width, height, showIcons, style, onDismiss }: SlideProps) {
  const dispatch = useDispatch()
  const press = () => {
    const action = slide.onPress()
    if (isDispatchable(action)) dispatch(action)
  }
  return (
    <View
      testID={`${slide.type.toUpperCase()}-SLIDE`}
      style={{ ...style.slideContainer, width, minHeight: height, overflow: 'hidden' }}
    >
      <Text testID="SLIDE-TITLE" numberOfLines={1} style={style.slideTitle}>
        {slide.title}
      </Text>
      <Text numberOfLines={2} style={style.slideDescription}>
        {slide.description}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={slide.buttonLabel}
        style={style.slideButton}
        onPress={press}
      >
        <Text style={style.slideButtonText}>{slide.buttonLabel}</Text>
      </TouchableOpacity>
      {showIcons && <LargeIcon {...{ slide, width, height }} style={style.icon} />}
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('accessibility.headerCloseButtonLabel')}
        testID={`${slide.type}.dismiss`}
        style={style.dismissButton}
        onPress={onDismiss}
      >
        <Icon name="close" style={style.dissmissButtonIcon} />
      </TouchableOpacity>
    </View>
  )
}

/** A large icon behind the card's texts. The card's right edge cuts off a part of it. */
function LargeIcon({ slide, width, height, style }: Pick<SlideProps, 'slide' | 'width' | 'height'> & { style: object }) {
  const color = variable('backgroundColor')
  // On small phones, the texts need the whole width, so the icon is smaller and below them.
  const [size, top, right] = width < 345 ? [0.5, 0.56, -0.1] : [0.8, 0.25, -0.24]
  const place = { height: 0.875 * size * height, width: size * height, top: top * height, right: right * height, zIndex: -1 }
  if (!slide.iconUrl) return <Icon name={slide.iconName} pointerEvents="none" style={{ ...style, ...place, color }} />
  const look = { ...style, ...place, tintColor: color, resizeMode: 'contain' }
  return <FastImage accessible={false} source={{ uri: slide.iconUrl }} style={look} />
}
