import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { Spinner, type Styled, type StyleOf, TouchableOpacity, View } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import { type AnyRecord, hasOnlyFailed } from '@app/resources'
import { AnalyticsEvents, AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import { MissingPart } from 'brivola.application/app/LoadFailure'
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { getTestProps } from '../analytics/debugging'
import { t } from '../texts'
import { type Banner, type BannerLayout, type BannerSlide, bannerWidths, dotsPlace, useBannerHeight } from './bannerSize'
import { hasAction, runSlideAction } from './runSlideAction'

type Look = StyleOf<'tarvik.vrelmont.BannerSwiper'>

export interface BannerSwiperProps extends Partial<BannerLayout>, Pick<TreeComponentProps, 'componentMounted' | 'tryAgain'> {
  /** Key of one of the server's banners. */
  collectionKey?: string
  /** The banner to show. Ignored if there is a `collectionKey`. */
  bannerData?: Banner
  testID?: string
  isFocused?: boolean
  loyaltyExtensionSettings?: AnyRecord
  actions?: { fetchBannerData: (key: string) => Promise<unknown> }
}

const defaultLayout: BannerLayout = {
  horizontalOffset: 0,
  fullWidthMode: false,
  slideWrapperOffset: 0,
  showPaginationUnderSlides: false,
  showDropShadow: true,
}

/** Shows the client's slides. Pressing a slide runs its action. Used through `BannerSwiper`, which passes the data. */
export function BannerSwiperT({
  collectionKey = '',
  bannerData,
  isFocused = true,
  style,
  ...props
}: BannerSwiperProps & Styled<'tarvik.vrelmont.BannerSwiper'>) {
  const layout = withDefaults(props)
  const { width, slideWidth } = bannerWidths(layout, useWindowDimensions().width)
  const { bannerHeight, measureAgain } = useBannerHeight(bannerData, slideWidth)

  const load = () => props.actions?.fetchBannerData(collectionKey).finally(measureAgain)
  useTreeDependencies(props.componentMounted, { name: `fetchBannerData${collectionKey}`, func: load })
  if (hasOnlyFailed(bannerData)) {
    return <MissingPart data={bannerData} tryAgain={props.tryAgain ?? load} />
  }

  const { metadata, key } = bannerData ?? {}
  const slides = (bannerData?.slides ?? []).filter(Boolean)
  if (!slides.length || !bannerHeight) return null

  const { height, pagination } = dotsPlace(bannerHeight, slides.length, layout, style)
  const hasOwnShadow = layout.showDropShadow && !layout.fullWidthMode
  const { marginBottom, borderRadius, ...container } = style.swiperContainer ?? {}
  const corners = { borderRadius: layout.fullWidthMode ? 0 : borderRadius }
  const report = (eventName: string, { id }: BannerSlide) =>
    AnalyticsManager.notify({ eventName, payload: { id, bannerKey: key } })

  function trackSlide(index: number) {
    const slide = slides[index]
    if (slide?.id && isFocused) report(AnalyticsEvents.BANNER_SLIDE_VIEW, slide)
  }
  function open(slide: BannerSlide) {
    report(AnalyticsEvents.BANNER_SLIDE_CLICK, slide)
    runSlideAction(slide.action, props.loyaltyExtensionSettings)
  }
  return (
    <View
      {...getTestProps(props.testID || key || 'banner')}
      style={{
        marginHorizontal: layout.fullWidthMode ? 0 : layout.horizontalOffset,
        width,
        alignSelf: 'center',
        // The view's shadow doesn't include the margin below the pictures.
        marginBottom,
        ...corners,
        ...style.containerStyle,
        ...(hasOwnShadow && style.shadow),
      }}
    >
      <Carousel
        width={width}
        height={height}
        interval={(metadata?.autoplay ?? true) ? (metadata?.autoplay_timeout ?? 6) : 0}
        dot={<View style={style.dotStyle} />}
        activeDot={<View style={{ ...style.dotStyle, ...style.activeDotStyle }} />}
        pagination={{ minHeight: 0, ...pagination }}
        onIndexChange={trackSlide}
        style={{ ...container, ...corners, ...(hasOwnShadow && { elevation: 5 }) }}
      >
        {slides.map((slide, index) => (
          <Slide
            key={`${index}.${slide.id}`}
            {...{ slide, layout, style }}
            label={`${t('accessibility.bannerSwiperLabel')} ${index + 1} / ${slides.length}`}
            size={{ width: slideWidth, height: bannerHeight }}
            onPress={() => open(slide)}
          />
        ))}
      </Carousel>
    </View>
  )
}

const withDefaults = (props: Partial<BannerLayout>): BannerLayout => ({
  horizontalOffset: props.horizontalOffset ?? defaultLayout.horizontalOffset,
  fullWidthMode: props.fullWidthMode ?? defaultLayout.fullWidthMode,
  slideWrapperOffset: props.slideWrapperOffset ?? defaultLayout.slideWrapperOffset,
  showPaginationUnderSlides: props.showPaginationUnderSlides ?? defaultLayout.showPaginationUnderSlides,
  showDropShadow: props.showDropShadow ?? defaultLayout.showDropShadow,
})

const centred = { alignItems: 'center', justifyContent: 'center' }

/** Hides a touch area from screen readers and keyboards, but not the picture inside. */
const onlyForTaps = {
  accessible: false,
  accessibilityRole: undefined,
  importantForAccessibility: 'no',
  focusable: false,
} as const

interface SlideProps {
  slide: BannerSlide
  label: string
  layout: BannerLayout
  size: { width: number; height: number }
  style: Look
  onPress: () => void
}

function Slide({ slide, label, layout, size, style, onPress }: SlideProps) {
  const { fullWidthMode, showDropShadow, slideWrapperOffset } = layout
  const hasShadow = fullWidthMode && showDropShadow
  const [isLoading, setLoading] = useState(true)
  const isButton = hasAction(slide.action)
  // The margin is on the outer box, so that the shadow surrounds the picture.
  const inset = fullWidthMode && { marginHorizontal: slideWrapperOffset, borderRadius: style.slideWrapper?.borderRadius }
  return (
    <View style={{ ...inset, ...(hasShadow && style.shadow) }}>
      <TouchableOpacity
        testID={`bannerSwiper${slide.order}`}
        {...(isButton ? { accessibilityLabel: label } : onlyForTaps)}
        activeOpacity={0.8}
        style={{
          ...(fullWidthMode && style.slideWrapper),
          ...(hasShadow && { elevation: 5 }),
        }}
        onPress={onPress}
      >
        {isLoading && (
          <View styleName="fill-parent" style={centred}>
            <Spinner testID={`bannerSwiper${slide.order}.loading`} />
          </View>
        )}
        <FastImage
          source={{ uri: slide.image }}
          resizeMethod="resize"
          accessible
          accessibilityLabel={isButton ? undefined : label}
          style={{ ...size, ...style.image }}
          onLoadEnd={() => setLoading(false)}
        />
      </TouchableOpacity>
    </View>
  )
}
