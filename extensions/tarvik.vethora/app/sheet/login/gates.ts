import { include, type Style, variable } from '@app/kit'
import { textFont, textStyle } from '../../fonts/textStyle'

/** The screens that stand between a customer and the app. */
export function gateEntries(): Style {
  const { color, fontSize } = variable('text') ?? {}
  const backgroundColor = variable('backgroundColor')
  const featuredColor = variable('featuredColor')
  const mediumGutter = variable('mediumGutter')
  const title = { ...textStyle('text'), fontSize: fontSize * 1.5, lineHeight: fontSize * 1.8 }
  const boldTitle = { ...title, ...textFont('700'), textAlign: 'center', marginBottom: mediumGutter }
  const centred = { flexGrow: 1, alignItems: 'center', justifyContent: 'center', backgroundColor }

  return {
    'tarvik.auth.EmailVerificationScreen': {
      container: centred,
      // The window's width when the theme was resolved: turning the device does not change it.
      textWrapper: { alignItems: 'center', paddingHorizontal: variable('sizes.window.width') * 0.1 },
      title: { ...title, ...textFont('500'), textAlign: 'center', marginBottom: 10 },
      button: {
        buttonStyle: { width: 'auto' },
        parentStyle: { marginTop: 30, marginBottom: 25, paddingHorizontal: 15 },
        textStyle: { paddingHorizontal: 34 },
      },
      textButton: { textAlign: 'center' },
      highlightedText: { ...textStyle('text'), ...textFont('700'), color: featuredColor },
      htmlTags: {
        a: { [include]: ['htmlTagsA'], fontSize: fontSize - 1 },
        p: { [include]: ['htmlTagsP'], fontSize: fontSize - 1, textAlign: 'center' },
      },
    },
    'tarvik.auth.MaintenanceModeScreen': {
      container: { ...centred, marginHorizontal: mediumGutter },
      title: boldTitle,
      description: { textAlign: 'center' },
    },
    'tarvik.auth.FraudScreen': {
      container: {
        flexGrow: 1,
        justifyContent: 'space-evenly',
        backgroundColor,
        marginHorizontal: 15,
        marginVertical: 60,
      },
      title: { ...title, color: featuredColor, marginBottom: 15 },
      description: { lineHeight: fontSize * 1.4 },
      buttonText: { color: variable('primaryButtonText.color'), margin: 0, paddingHorizontal: 36 },
    },
    'tarvik.auth.MagicLinkModal': {
      backgroundColor,
      container: { flexGrow: 1, justifyContent: 'space-between', backgroundColor, marginHorizontal: mediumGutter },
      contentBox: { alignItems: 'center', justifyContent: 'center', marginVertical: mediumGutter },
      buttonParentStyle: { marginTop: variable('largeGutter') },
      title: boldTitle,
      linkButtonText: {
        ...textStyle('primaryButtonText'),
        color,
        paddingVertical: variable('smallGutter'),
        paddingHorizontal: mediumGutter,
        marginTop: variable('smallGutter'),
      },
    },
    'tarvik.auth.SelectLanguageScreen': {
      container: {
        flexDirection: 'row',
        padding: 15,
        borderBottomWidth: 1,
        borderBottomColor: variable('brivola.navigation.navBarBorderColor'),
      },
      icon: { color, height: 18 },
      text: {},
    },
  }
}
