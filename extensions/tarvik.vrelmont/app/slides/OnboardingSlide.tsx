import { memoWithTexts } from '@app/framework'
import { bindStyle, ScrollView, Text, Title, View } from '@app/kit'
import type { AnyValue } from '@app/resources'
import { I18n } from 'brivola.i18n/app/I18n'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FastImage, FastImageBackground } from 'tarvik.core-ui/app/pictures/FastImage'

export interface Slide {
  key?: string | number
  /** A web address, or one of the app's pictures. */
  image?: AnyValue
  background_image?: string
  title?: string
  subtitle?: string
  text?: string
}

interface OnboardingSlideProps {
  item: Slide
  dimensions: { width: number }
  imageStyle?: object
  setTintColor?: boolean
}

const backgroundStyle = { flex: 1, justifyContent: 'center' }

const slidePicture = (image: AnyValue): AnyValue =>
  typeof image === 'string' && /^(http|data:image)/.test(image) ? { uri: image } : image

/** One page of the introduction for new customers. */
export const OnboardingSlide = memoWithTexts(
  bindStyle('tarvik.auth.OnboardingSlide')<OnboardingSlideProps>(({ item, dimensions, imageStyle, setTintColor, style }) => {
    const background = item.background_image
    const column = {
      ...style.mainContent,
      backgroundColor: background ? 'transparent' : style.backgroundColor,
      width: dimensions.width,
      flexGrow: 1,
    }
    const tint = setTintColor && { tintColor: style.onboardingText?.color }
    const content = (
      <View style={column}>
        {item.image && (
          <FastImage accessible={false} source={slidePicture(item.image)} style={{ ...imageStyle, ...style.image, ...tint }} />
        )}
        <View style={style.titleSpacing}>
          <Title style={style.onboardingTitle}>{item.title ?? ''}</Title>
          {Boolean(item.subtitle) && <Text style={style.onboardingSubTitle}>{item.subtitle}</Text>}
        </View>
        <View style={style.textSpacing}>
          <Text style={style.onboardingText}>{item.text ?? ''}</Text>
        </View>
      </View>
    )
    if (!background) return content
    return (
      <FastImageBackground source={{ uri: background }} resizeMode="cover" style={backgroundStyle}>
        {content}
      </FastImageBackground>
    )
  }),
)

interface OnboardingOneScreenProps {
  slides: Slide[]
  closeOnboarding: () => void
}

const page = { flex: 1 }
const rows = { flexGrow: 1, justifyContent: 'space-around', rowGap: 12, paddingBottom: 12 } as const
const atTheRight = { justifyContent: 'flex-end' }
const picture = { flex: 1, height: '100%', minHeight: 60, resizeMode: 'contain' }
const texts = { flex: 2, justifyContent: 'center', alignItems: 'flex-start' }

/** The introduction for new customers on a single page. */
export const OnboardingOneScreen = memoWithTexts(
  bindStyle('tarvik.auth.OnboardingOneScreen')<OnboardingOneScreenProps>(({ slides, closeOnboarding }) => {
    const { top, bottom } = useSafeAreaInsets()
    return (
      <View styleName="md-gutter-horizontal lg-gutter-vertical" style={{ ...page, marginTop: top, marginBottom: bottom }}>
        <ScrollView style={page} contentContainerStyle={rows}>
          {slides.map((slide, index) => (
            <View key={slide.key ?? index} styleName="horizontal">
              <FastImage accessible={false} source={slidePicture(slide.image)} style={picture} />
              <View styleName="md-gutter-left" style={texts}>
                <Text styleName="bold-font">{slide.title}</Text>
                <Text>{slide.text}</Text>
              </View>
            </View>
          ))}
        </ScrollView>
        <VrelButton testID="button.done" viewStyle={atTheRight} onPress={closeOnboarding}>
          <Text>{I18n.t('tarvik.auth.onboardingOneScreenDoneButtonText')}</Text>
        </VrelButton>
      </View>
    )
  }),
)
