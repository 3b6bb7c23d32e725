import { type Entries, uprightTextStyle, variable } from '@app/kit'
import { ext } from '../names'

export const bannerEntries = {
  [ext('BannerSwiper')]: () => ({
    dotStyle: { width: 8, height: 8, borderRadius: 4, margin: 4, backgroundColor: '#979797' },
    // The white border keeps the dot visible on pictures that have the client's main colour.
    activeDotStyle: { backgroundColor: variable('featuredColor'), borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.8)' },
    shadow: { shadowColor: '#000000', shadowOffset: { width: 0, height: 3 }, shadowOpacity: 0.25, shadowRadius: 4 },
    swiperContainer: { marginBottom: 20, backgroundColor: variable('backgroundColor'), borderRadius: 15, overflow: 'hidden' },
    slideWrapper: { alignItems: 'center', justifyContent: 'center', borderRadius: 15, overflow: 'hidden' },
    paginationStyle: { bottom: 10 },
    containerStyle: {},
    image: {},
  }),
} satisfies Entries

/** Returns the text style with this name. If its font is still the default, returns the slides' general text style. */
const chosenText = (name: string) =>
  uprightTextStyle(variable(`${name}.fontFamily`) === 'Rubik-Regular' ? 'onboardingText' : name)

function buttonColor() {
  const color = variable('onboardingButtonBackgroundColor')
  return color === '#FFFFFF' ? variable('onboardingBackgroundColor') : color
}

export const introSliderEntries = {
  [ext('VrelIntroSlider')]: () => ({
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
  }),
} satisfies Entries
