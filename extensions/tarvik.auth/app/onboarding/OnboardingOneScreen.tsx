import { bindStyle, Text, View } from '@app/kit'
import { memo } from 'react'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'
import { ext } from '../names'
import { t } from '../texts'
import { type Slide, slidePicture } from './OnboardingSlide'

interface OnboardingOneScreenProps {
  slides: Slide[]
  closeOnboarding: () => void
}

const page = { flex: 1 }
const rows = { flexGrow: 1, justifyContent: 'space-around' }
const picture = { flex: 1, height: '100%', minHeight: 60, resizeMode: 'contain' }
const texts = { flex: 2, justifyContent: 'center', alignItems: 'flex-start' }

/** What the app tells newcomers, all on one page. */
export const OnboardingOneScreen = memo(
  bindStyle(ext('OnboardingOneScreen'))(({ slides, closeOnboarding }: OnboardingOneScreenProps) => (
    <View styleName="md-gutter-horizontal lg-gutter-vertical" style={page}>
      <View style={rows}>
        {slides.map((slide, index) => (
          <View key={slide.key ?? index} styleName="horizontal">
            <FastImage accessible={false} source={slidePicture(slide.image)} style={picture} />
            <View styleName="md-gutter-left" style={texts}>
              <Text styleName="bold-font">{slide.title}</Text>
              <Text>{slide.text}</Text>
            </View>
          </View>
        ))}
      </View>
      <VrelButton testID="button.done" onPress={closeOnboarding}>
        <Text>{t('onboardingOneScreenDoneButtonText')}</Text>
      </VrelButton>
    </View>
  )),
)
