import { include, lineHeight, type Style, variable } from '@app/kit'
import { textStyle } from 'tarvik.vethora/app/fonts/textStyle'
import { ext } from '../names'

export const termsEntries = (): Style => ({
  [ext('TermsComponent')]: {
    backgroundOverlay: {
      [include]: ['fillParent'],
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
    container: {
      width: '80%',
      padding: 20,
      borderRadius: 15,
      backgroundColor: variable('modalBackgroundColor'),
      shadowColor: '#000000',
      shadowOffset: { width: 0, height: 3 },
      shadowOpacity: 0.25,
      shadowRadius: 4,
      elevation: 5,
    },
    scrollContainer: { maxHeight: variable('sizes.window.height') * 0.6 },
    checkBoxContainer: { flexDirection: 'row', alignItems: 'center', marginTop: variable('mediumGutter') },
    checkBox: { checkBoxStyle: { padding: 5, paddingLeft: 0 } },
    acceptButton: { width: '80%' },
    buttonText: { fontSize: variable('text.fontSize'), margin: 0 },
    closeButton: { marginTop: 10, paddingHorizontal: 20, paddingTop: 5 },
    closeButtonText: { fontSize: 14, color: variable('modalTextColor') },
    modalText: { ...textStyle('text'), color: variable('modalTextColor') },
    modalTitle: { fontSize: lineHeight(variable('text.fontSize')), marginBottom: 10 },
  },
})
