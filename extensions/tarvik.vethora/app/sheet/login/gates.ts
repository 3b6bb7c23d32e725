/*
 * Holds a table from screen keys to functions that return the styles of one screen. Headings come
 * from two small helpers, where boldTitle builds on title, and the entries add or override single
 * properties by spreading them first. Theme variables are read only while such a function or
 * helper runs, so nothing here depends on the theme being ready on import. The check with
 * "satisfies" tests the table against Entries but keeps its exact keys and return types for
 * callers.
 */
import { type Entries, include, textFont, textStyle, variable } from '@app/kit'
import { StyleSheet } from 'react-native'

/**
 * The platform's thinnest line. It depends on the device and not on the theme, so unlike the
 * variables it can be read once on import.
 */
const hairline = StyleSheet.hairlineWidth

/**
 * The size and line height come after the spread because they must replace those of the normal
 * text. Both derive from the same text size, so they grow together: a size of 16 gives a heading
 * of 24 with a line height of 28.8, which is 1.2 times the heading's size.
 */
const title = () => ({
  ...textStyle('text'),
  fontSize: variable('text.fontSize') * 1.5,
  lineHeight: variable('text.fontSize') * 1.8,
})

/**
 * The font has to be spread after the title, or the font of the normal text would win. Screens
 * that need another weight or alignment start from title() instead, as the email verification does
 * with '500'.
 */
const boldTitle = () => ({ ...title(), ...textFont('700'), textAlign: 'center', marginBottom: variable('mediumGutter') })

/** Styles of the screens shown between the login and the app. */
export const gateEntries = {
  'tarvik.auth.EmailVerificationScreen': () => ({
    container: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: variable('backgroundColor') },
    // The padding stays the same when the device is rotated.
    textWrapper: { alignItems: 'center', paddingHorizontal: variable('sizes.window.width') * 0.1 },
    title: { ...title(), ...textFont('500'), textAlign: 'center', marginBottom: 10 },
    button: {
      buttonStyle: { width: 'auto' },
      parentStyle: { marginTop: 30, marginBottom: 25, paddingHorizontal: 15 },
      textStyle: { paddingHorizontal: 34 },
    },
    textButton: { textAlign: 'center' },
    highlightedText: { ...textStyle('text'), ...textFont('700'), color: variable('featuredColor') },
    htmlTags: {
      a: { [include]: ['htmlTagsA'], fontSize: variable('text.fontSize') - 1 },
      p: { [include]: ['htmlTagsP'], fontSize: variable('text.fontSize') - 1, textAlign: 'center' },
    },
  }),
  'tarvik.auth.NoticeScreen': () => ({
    container: {
      flexGrow: 1,
      justifyContent: 'space-between',
      backgroundColor: variable('backgroundColor'),
      marginHorizontal: variable('mediumGutter'),
    },
    contentBox: { flex: 1, alignItems: 'center', justifyContent: 'center', marginVertical: variable('mediumGutter') },
    title: boldTitle(),
    buttonParentStyle: { marginVertical: variable('largeGutter') },
  }),
  'tarvik.auth.SetupScreen': () => {
    // The button's box is positioned absolutely and takes no space in the layout, so the
    // container's bottom padding has to grow if the box ever gets higher than 90. The first
    // country adds only a top line, which closes the list above; its colour is set in countryItem,
    // so the two styles belong together. The picker overlay is pinned to all four edges and its
    // zIndex lifts it above the button.
    const mediumGutter = variable('mediumGutter')
    return {
      title: { ...title(), ...textFont('700'), marginTop: variable('largeGutter'), marginBottom: mediumGutter },
      container: {
        flexGrow: 1,
        backgroundColor: variable('backgroundColor'),
        paddingHorizontal: mediumGutter,
        // Room for the floating button.
        paddingBottom: 90,
      },
      countryItem: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        minHeight: 52,
        borderBottomWidth: hairline,
        borderColor: variable('lineColor'),
      },
      firstCountryItem: { borderTopWidth: hairline },
      flag: { fontSize: 24, lineHeight: 32, marginRight: mediumGutter },
      countryItemText: { fontSize: variable('text.fontSize') * 1.1 },
      selectedInfoText: { fontSize: variable('text.fontSize') * 0.9, opacity: 0.7, marginLeft: variable('smallGutter') },
      pickerOverlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, justifyContent: 'center', zIndex: 99 },
      buttonParentStyle: {
        position: 'absolute',
        bottom: 0,
        left: 0,
        right: 0,
        padding: mediumGutter,
        backgroundColor: variable('backgroundColor'),
      },
      activeItemIcon: { color: variable('featuredColor'), width: 18, height: 18 },
    }
  },
  'tarvik.auth.ConsentScreen': () => {
    // With flexGrow the content is centred while it is short and can still grow beyond the screen
    // when the text is long. The bottom padding of 100 must cover the whole absolute button box,
    // including that box's own largeGutter at the bottom; otherwise the last lines could not be
    // scrolled clear of it.
    const mediumGutter = variable('mediumGutter')
    return {
      screen: { flex: 1, backgroundColor: variable('backgroundColor') },
      container: {
        flexGrow: 1,
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: mediumGutter,
        paddingTop: mediumGutter,
        paddingBottom: 100,
      },
      image: { width: 140, height: 170, marginBottom: variable('largeGutter') },
      title: boldTitle(),
      description: { textAlign: 'center' },
      link: { textDecorationLine: 'underline', paddingVertical: 12 },
      // Hides the texts below the button. Otherwise, a consent below it would seem to be optional.
      buttonParentStyle: {
        position: 'absolute',
        bottom: 0,
        left: 0,
        right: 0,
        paddingHorizontal: mediumGutter,
        paddingBottom: variable('largeGutter'),
        backgroundColor: variable('backgroundColor'),
      },
    }
  },
  'tarvik.auth.ProfileHeader': () => {
    // A radius of half the side makes circles: 50 for the photo of 100, 18 for the camera button
    // of 36. The photo clips its content to that circle, so the camera button, which sticks out by
    // 4 at the right and bottom, must not be placed inside the photo's box, or it would be cut
    // off. The icon of 20 leaves 8 on either side within the button.
    const mediumGutter = variable('mediumGutter')
    return {
      photo: { width: 100, height: 100, borderRadius: 50, overflow: 'hidden' },
      cameraButton: {
        position: 'absolute',
        right: -4,
        bottom: -4,
        width: 36,
        height: 36,
        borderRadius: 18,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: variable('backgroundColor'),
        boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
      },
      cameraIcon: { color: variable('featuredColor'), width: 20, height: 20 },
      name: {
        ...textFont('700'),
        fontSize: variable('text.fontSize') * 1.1,
        marginTop: mediumGutter,
        marginHorizontal: mediumGutter,
        textAlign: 'center',
      },
      deviceUserText: { textAlign: 'center', marginHorizontal: 30, marginTop: mediumGutter },
      registerButton: { marginTop: mediumGutter, justifyContent: 'center' },
      registerButtonText: { marginHorizontal: variable('largeGutter') },
    }
  },
  'tarvik.auth.ModalErrorView': () => ({
    container: {
      alignItems: 'center',
      padding: variable('largeGutter'),
      backgroundColor: variable('backgroundColor'),
      borderRadius: 8,
    },
    icon: { width: 48, height: 48, color: variable('text.color'), marginBottom: variable('mediumGutter') },
    title: boldTitle(),
    description: { textAlign: 'center', marginBottom: variable('largeGutter') },
    buttonParentStyle: {},
  }),
  'tarvik.auth.FraudScreen': () => ({
    container: {
      flexGrow: 1,
      justifyContent: 'space-evenly',
      backgroundColor: variable('backgroundColor'),
      marginHorizontal: 15,
      marginVertical: 60,
    },
    title: { ...title(), color: variable('featuredColor'), marginBottom: 15 },
    description: { lineHeight: variable('text.fontSize') * 1.4 },
    buttonText: { color: variable('primaryButtonText.color'), margin: 0, paddingHorizontal: 36 },
  }),
  'tarvik.auth.MagicLinkModal': () => {
    // The background colour is also given on its own, next to the named styles, because the
    // container's side margins lie outside the container's background and would otherwise show
    // what is behind. The content box takes the spare height through flexGrow and so pushes the
    // button to the bottom.
    const mediumGutter = variable('mediumGutter')
    return {
      backgroundColor: variable('backgroundColor'),
      container: {
        flexGrow: 1,
        justifyContent: 'space-between',
        backgroundColor: variable('backgroundColor'),
        marginHorizontal: mediumGutter,
      },
      // There is no header here, so the margin leaves room for the phone's status bar.
      contentBox: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', marginVertical: mediumGutter },
      buttonParentStyle: { marginTop: variable('largeGutter') },
      title: boldTitle(),
      linkButtonText: {
        ...textStyle('primaryButtonText'),
        color: variable('text.color'),
        paddingVertical: variable('smallGutter'),
        paddingHorizontal: mediumGutter,
        marginTop: variable('smallGutter'),
      },
    }
  },
  'tarvik.auth.SelectLanguageScreen': () => ({
    container: {
      flexDirection: 'row',
      padding: 15,
      borderBottomWidth: 1,
      borderBottomColor: variable('brivola.navigation.navBarBorderColor'),
    },
    icon: { color: variable('text.color'), height: 18 },
    text: {},
  }),
} satisfies Entries
