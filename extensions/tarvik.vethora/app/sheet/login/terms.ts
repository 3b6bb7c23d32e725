import { byDevice, type Entries, include, variable } from '@app/kit'
import { textStyle } from '../../fonts/textStyle'

export const termsEntries: Entries = {
  'tarvik.auth.TOSModal': () => {
    const highlightColor = variable('modalHighlightColor')
    return {
      modalContainer: { [include]: ['modalContainer'], paddingTop: 20 + notchPadding() },
      modalInnerContainer: { [include]: ['modalInnerContainer'] },
      modalTitle: { color: highlightColor, textAlign: 'center' },
      modalText: { ...textStyle('text'), color: variable('modalTextColor') },
      modalLinkText: { [include]: ['htmlTagsA'], color: variable('modalTextColor') },
      checkBox: { [include]: ['tosCheckBoxStyle'], checkBoxStyle: { paddingHorizontal: 0, paddingVertical: 18 } },
      divider: { backgroundColor: highlightColor },
      closeButton: { backgroundColor: highlightColor },
      closeButtonText: { color: variable('modalBackgroundColor'), paddingHorizontal: 20, marginLeft: -10 },
    }
  },
  'tarvik.auth.TOSScreen': () => ({
    checkBox: { [include]: ['tosCheckBoxStyle'], checkBoxColor: variable('text.color') },
  }),
}

const notchPadding = (): number =>
  byDevice({
    iPhoneX: variable('sizes.iphone.X.notchPadding'),
    iPhoneXR: variable('sizes.iphone.XR.notchPadding'),
    default: 0,
  })
