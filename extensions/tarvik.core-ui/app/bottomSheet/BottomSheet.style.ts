import { type Entries, fontOf, include, type Variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'
import { ext } from '../names'

export const bottomSheetStyleResolver = (variable: Variable) =>
  ({
    [ext('BottomSheet.FooterWrapper')]: () => footer(variable('backgroundColor'), variable('mediumGutter')),
    [ext('BottomSheet.Handle')]: () => ({
      wrapper: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
      handle: {
        backgroundColor: variable('backgroundColor'),
        paddingVertical: 10,
        borderTopLeftRadius: 10,
        borderTopRightRadius: 10,
      },
    }),
    [ext('BottomSheet.Button')]: () => button(variable),
  }) satisfies Entries

/** The gradient above the footer fades out the scrolling content. */
const footer = (backgroundColor: string, paddingBottom: number) => ({
  wrapper: { position: 'relative', backgroundColor, paddingTop: 5, paddingBottom },
  gradient: {
    style: { position: 'absolute', top: -20, width: '100%', height: 20 },
    colors: [withAlpha(backgroundColor, 0), backgroundColor],
  },
})

function button(variable: Variable) {
  const backgroundColor = variable('primaryButtonBackgroundColor')
  return {
    [include]: ['commonVariants', 'guttersMargin'],
    '.tight': { [include]: ['tightButton'] },
    '.clear': { [include]: ['clearButton'] },
    '.textual': { [include]: ['textualButton', 'clearButton', 'tightButton'] },
    'brivola.ui.Text': {
      ...variable('primaryButtonText'),
      ...fontOf('primaryButtonText', variable),
      letterSpacing: 1,
      paddingVertical: variable('mediumGutter'),
    },
    'brivola.ui.Icon': { color: variable('primaryButtonText.color'), width: 24, height: 24, marginRight: 10 },
    disabledStyle: { opacity: 0.5, backgroundColor: withAlpha(backgroundColor, 0.5) },
    backgroundColor,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: variable('primaryButtonBorderColor'),
    borderRadius: variable('buttonBaseBorderRadius'),
    paddingHorizontal: variable('mediumGutter'),
    opacity: 1,
  }
}
