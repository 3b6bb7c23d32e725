/*
 * Maps screen keys to functions that build style objects. Theme variables are read inside these
 * functions, not on import, so a call uses the values set by then. In index.ts this group is
 * spread after signInEntries, so it wins where both have the same key.
 */
import { type Entries, include, variable, withAlpha } from '@app/kit'
import { sized, textFont, textStyle } from '../../fonts/textStyle'

/**
 * Can be built once on import, as it names a style and reads no variable.
 */
const screen = { [include]: ['customLoginScreenStyles'] }

/** Login screens that single clients have made for themselves. */
export const clientLoginEntries: Entries = {
  'tarvik.prenol.PrenolLoginScreen': () => screen,
  'tarvik.prenol.CustomLoginScreen': () => ({ textInputStyle: { [include]: ['textInput'], flex: 1 } }),
  'tarvik.sotwe.SotweLoginScreen': () => screen,
  'tarvik.trondelvick.TrondelvickLoginScreen': () => screen,
  'tarvik.drelvani-vr.DrelvaniLoginScreen': () => {
    // Text and selection share this colour; the placeholder takes it at half opacity.
    const color = variable('text.color')
    return {
      ...screen,
      textInputStyle: {
        style: { color, borderWidth: 3, borderColor: '#0092BC', borderRadius: 20 },
        placeholderTextColor: withAlpha(color, 0.5),
        selectionColor: color,
        paddingLeft: 15,
        paddingRight: 15,
        height: 55,
        underlineColorAndroid: 'transparent',
      },
    }
  },
  'tarvik.partner-card.PartnerCardLoginScreen': () => ({
    ...screen,
    textInputStyle: { [include]: ['baseTextInputStyle'] },
  }),
  'tarvik.quov.ConsentDeclarationScreen': () => ({
    title: { ...textStyle('text'), ...textFont('500'), ...sized(21), textAlign: 'center' },
  }),
}
