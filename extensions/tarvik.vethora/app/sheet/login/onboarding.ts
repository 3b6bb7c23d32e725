/*
 * Builds the styles of an onboarding slide from theme variables, which are read when the slide's
 * function is called.
 */
import { type Entries, variable } from '@app/kit'
import { LINEHEIGHT_FACTOR } from '../../fonts/getFontStyles'
import { fontOf, uprightTextStyle } from '../../fonts/textStyle'

/**
 * The text's colour and size follow the spread font, so they win over it. Image and main content
 * both have flex 1 and, as siblings, share the height evenly; flex-end moves the texts to the
 * bottom of their half.
 */
export const onboardingEntries: Entries = {
  'tarvik.auth.OnboardingSlide': () => ({
    backgroundColor: variable('onboardingBackgroundColor'),
    image: { flex: 1, resizeMode: 'contain', width: '70%' },
    mainContent: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
    onboardingTitle: { ...uprightTextStyle('onboardingTitle'), textAlign: 'center' },
    onboardingSubTitle: { ...uprightTextStyle('onboardingSubtitle'), textAlign: 'center' },
    onboardingText: {
      ...fontOf('onboardingText'),
      color: variable('onboardingText.color'),
      fontSize: variable('onboardingText.fontSize'),
      lineHeight: variable('onboardingText.fontSize') * LINEHEIGHT_FACTOR,
      textAlign: 'center',
      padding: 5,
    },
    titleSpacing: { marginTop: 30, marginBottom: 15, paddingHorizontal: 20 },
    textSpacing: { marginBottom: 75, paddingHorizontal: 20 },
  }),
}
