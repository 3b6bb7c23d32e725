import { type Style, variable } from '@app/kit'
import { uprightTextStyle } from 'tarvik.vethora/app/fonts/textStyle'
import { ext } from '../names'

/** "Rubik-Regular" and white are what themes carry when nobody has chosen a font or a colour: the slide's own take their place. */
const chosenText = (record: string) =>
  uprightTextStyle(variable(`${record}.fontFamily`) === 'Rubik-Regular' ? 'onboardingText' : record)

function buttonColor() {
  const color = variable('onboardingButtonBackgroundColor')
  return color === '#FFFFFF' ? variable('onboardingBackgroundColor') : color
}

export const introSliderEntries = (): Style => ({
  [ext('VrelIntroSlider')]: {
    dotStyle: { backgroundColor: variable('onboardingDotColor') },
    activeDotStyle: { backgroundColor: variable('onboardingActiveDotColor') },
    onboardingText: { paddingTop: 15 },
    onboardingButton: {
      backgroundColor: buttonColor(),
      borderRadius: variable('buttonBaseBorderRadius') ?? variable('primaryButtonBorderRadius.fontSize'),
      height: variable('onboardingButtonHeight.fontSize') ?? variable('onboardingButtonHeight'),
      alignItems: 'center',
      justifyContent: 'center',
    },
    onboardingButtonText: { paddingHorizontal: 26, ...chosenText('onboardingButtonText') },
    onboardingBackText: { ...chosenText('onboardingBackText'), paddingTop: 15 },
  },
})
