import { platform } from '@app/device/platform'
import { type Entries, include, LOWER_INSET, lineHeight, textFont, textStyle, variable } from '@app/kit'
import { onHeader } from 'brivola.navigation/app/look/variables'
import { ext } from '../names'

export const modalEntries = {
  [ext('FullScreenModalWrapper')]: () => ({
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
      iconColor: onHeader(variable('featuredColor')),
      title: {
        ...textStyle('text'),
        ...textFont('700'),
        color: onHeader(variable('text.color')),
        fontSize: variable('text.fontSize') + 1,
        textAlign: 'center',
      },
    },
    modal: { margin: 0 },
    container: {
      backgroundColor: variable('backgroundColor'),
      overflow: 'hidden',
      // Android's navigation bar takes all touches at the end of the modal.
      paddingBottom: platform.os === 'android' ? LOWER_INSET : 0,
    },
  }),
} satisfies Entries

export const termsEntries = {
  [ext('TermsComponent')]: () => ({
    backgroundOverlay: {
      [include]: ['fillParent'],
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
    container: {
      width: '80%',
      maxHeight: '96%',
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
  }),
} satisfies Entries
