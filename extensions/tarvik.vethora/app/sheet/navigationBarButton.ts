import { type Style, variable } from '@app/kit'
import { textFont, textStyle } from '../fonts/textStyle'

/** A small text button in the header. */
export const navigationBarButton = (): Style => ({
  buttonText: textStyle('text'),
  navButtonText: {
    ...textFont('normal'),
    fontSize: 12,
    color: variable('brivola.navigation.navBarIconsColor'),
    letterSpacing: 0,
  },
})
