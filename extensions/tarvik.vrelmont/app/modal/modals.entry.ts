import { include, type Style, variable } from '@app/kit'
import { textFont, textStyle } from 'tarvik.vethora/app/fonts/textStyle'
import { ext } from '../names'

/** The full-screen modal and the spinner that covers the screen. */
export const modalEntries = (): Style => ({
  [ext('FullScreenModalWrapper')]: {
    navBar: {
      container: {},
      componentsContainer: {
        flexDirection: 'row',
        alignItems: 'center',
        backgroundColor: variable('brivola.navigation.navBarBackground'),
      },
      shadow: {
        shadowColor: '#000000',
        shadowOffset: { width: 0, height: 2 },
        shadowOpacity: 0.2,
        shadowRadius: 1.6,
        elevation: 2,
      },
      iconColor: variable('featuredColor'),
      title: { ...textStyle('text'), ...textFont('700'), fontSize: variable('text.fontSize') + 1, textAlign: 'center' },
    },
    modal: { margin: 0 },
    container: { backgroundColor: variable('backgroundColor'), overflow: 'hidden' },
  },
  [ext('FullScreenSpinner')]: {
    modalInnerContainer: { [include]: ['modalInnerContainer'], width: 205, height: 205 },
    modalContainer: { [include]: ['modalContainer'] },
    spinnerColor: variable('modalHighlightColor'),
  },
})
