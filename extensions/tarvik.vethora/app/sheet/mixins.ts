import { platform } from '@app/device/platform'
import {
  cardColour,
  type Entries,
  fontOf,
  include,
  isDarkTheme,
  LINEHEIGHT_FACTOR,
  LOWER_INSET,
  readableOn,
  textFont,
  textStyle,
  variable,
  withAlpha,
} from '@app/kit'
import { StyleSheet } from 'react-native'

const centred = { alignItems: 'center', justifyContent: 'center' }

/** Returns the colour, size and font of one of the theme's text styles, for an HTML element. */
const htmlText = (name: string) => ({
  color: variable(`${name}.color`),
  fontSize: variable(`${name}.fontSize`),
  ...fontOf(name),
  marginVertical: 2,
})

const plainText = () => ({ color: variable('text.color'), fontSize: variable('text.fontSize') })

const htmlMixins = {
  htmlBaseFontStyle: () => ({ ...plainText(), backgroundColor: variable('text.backgroundColor'), ...fontOf('text') }),
  htmlTagsA: () => ({ ...plainText(), ...textFont('700'), textDecorationLine: 'none' }),
  htmlTagsP: () => htmlText('text'),
  htmlTags: () => ({
    h1: htmlText('heading'),
    h2: htmlText('title'),
    h3: htmlText('subtitle'),
    h4: htmlText('caption'),
    h5: htmlText('text'),
    a: { [include]: ['htmlTagsA'] },
    p: { [include]: ['htmlTagsP'] },
    li: { ...plainText(), ...fontOf('text'), marginBottom: -10 },
    ul: { marginBottom: 0 },
    ol: { marginBottom: 0 },
    img: { marginTop: 0, marginBottom: 0 },
    strong: { ...plainText(), ...textFont('700') },
  }),
} satisfies Entries

const faint = () => withAlpha(variable('text.color'), 0.4)

const inputMixins = {
  baseTextInputStyle: () => ({
    color: variable('text.color'),
    height: variable('text.fontSize') + 40,
    paddingHorizontal: 15,
    paddingVertical: 4,
    selectionColor: faint(),
  }),
  materialTextInputStyle: () => ({
    ...textStyle('text'),
    backgroundColor: variable('backgroundColor'),
    height: 'auto',
    paddingHorizontal: 0,
    paddingVertical: 10,
    lineHeight: variable('text.fontSize') * LINEHEIGHT_FACTOR,
    selectionColor: faint(),
    wiggleAnimation: { paddingHorizontal: 0 },
  }),
  materialDropDownButton: () => ({
    horizontalContainer: {
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: variable('lineColor'),
      alignItems: 'flex-start',
      justifyContent: 'flex-start',
    },
    selectedOption: {
      width: '100%',
      justifyContent: 'space-between',
      'brivola.ui.Icon': { color: variable('text.color') },
      'brivola.ui.Text': { letterSpacing: 0 },
    },
  }),
  textInput: () => ({
    placeholderTextColor: withAlpha(variable('text.color'), 0.5),
    selectionColor: faint(),
    underlineColorAndroid: 'transparent',
  }),
  switch: () => ({
    onTintColor: variable('featuredColor'),
    tintColor: variable('lineColor'),
    ...(platform.os === 'android' && { thumbColor: variable('text.color') }),
  }),
  countryPickerStyle: () => {
    const color = variable('text.color')
    return {
      backgroundColor: variable('backgroundColor'),
      color,
      ...textFont('normal'),
      fontSize: variable('text.fontSize'),
      placeholderTextColor: withAlpha(color, 0.5),
      dividerColor: withAlpha(color, 0.5),
    }
  },
  tosCheckBoxStyle: () => ({
    checkBoxColor: variable('modalHighlightColor'),
    checkBoxStyle: { paddingVertical: 18, paddingHorizontal: 5 },
    leftTextStyle: { color: variable('modalTextColor') },
  }),
} satisfies Entries

const searchMixins = {
  commonPlacesListStyles: () => {
    const background = variable('brivola.navigation.navBarBackground')
    // Uses the text colour if the colour of the header icons isn't readable on the search field. If that isn't readable either, as
    // on a dark header above light pages, uses the colour of the header's title.
    const text = readableOn(background, variable('text.color'), variable('brivola.navigation.navBarText.color'))
    const colour = readableOn(background, variable('brivola.navigation.navBarIconsColor'), text)
    const icon = { color: colour, width: 24, height: 24 }
    return {
      navBarText: { ...textStyle('brivola.navigation.navBarText'), marginTop: 0, marginBottom: 0 },
      refreshControl: { [include]: ['refreshControl'] },
      searchField: {
        container: { minHeight: 40, backgroundColor: background },
        input: {
          color: colour,
          placeholderTextColor: withAlpha(colour, 0.5),
          selectionColor: withAlpha(colour, 0.5),
          lineHeight: variable('text.fontSize') * LINEHEIGHT_FACTOR,
        },
        icon,
        clearIcon: icon,
      },
    }
  },
  searchBarContainer: () => ({
    position: 'absolute',
    top: 20,
    left: 15,
    right: 15,
    backgroundColor: cardColour(),
    borderRadius: 8,
    borderWidth: 1,
    borderColor: isDarkTheme() ? variable('lineColor') : '#E6E6E6',
    shadowColor: '#000000',
    shadowOpacity: 0.18,
    shadowOffset: { width: 0, height: 1 },
    shadowRadius: 1.4,
    elevation: 2,
  }),
  searchBarTextInput: () => ({
    flex: 1,
    fontSize: 14,
    ...(isDarkTheme()
      ? { color: variable('text.color'), placeholderTextColor: withAlpha(variable('text.color'), 0.7) }
      : { color: '#979797', placeholderTextColor: '#757575' }),
    paddingRight: 26,
    marginLeft: 8,
  }),
  searchBarButton: () => ({
    position: 'absolute',
    right: 13,
    backgroundColor: 'transparent',
    borderWidth: 0,
    padding: 0,
    margin: 0,
    marginLeft: 8,
  }),
} satisfies Entries

const modalMixins = {
  modalContainer: () => ({
    flex: 1,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    ...centred,
    padding: 20,
    paddingBottom: Math.max(20, LOWER_INSET),
  }),
  // Never taller than the screen: the content scrolls, and the buttons below it stay visible.
  modalInnerContainer: () => ({
    ...centred,
    width: '100%',
    maxHeight: '100%',
    borderRadius: 10,
    backgroundColor: variable('modalBackgroundColor'),
    padding: 20,
  }),
  modalSubtitle: () => ({ ...textStyle('subtitle'), color: variable('modalTextColor') }),
  modalTitle: () => ({ ...textStyle('title'), color: variable('modalHighlightColor'), paddingBottom: 4 }),
  commonFriendModals: () => {
    const highlight = variable('modalHighlightColor')
    const color = variable('modalTextColor')
    return {
      actionButton: { backgroundColor: highlight },
      actionButtonText: { color: variable('modalBackgroundColor') },
      closeButton: { paddingLeft: 0, paddingRight: 0, alignSelf: 'flex-start' },
      closeIcon: { fontWeight: 'bold', fontSize: 25, color },
      divider: { backgroundColor: highlight },
      inviteCode: { color },
      modalText: { color },
      modalTitle: { color: highlight },
      modalInnerContainer: { [include]: ['modalInnerContainer'] },
      modalContainer: { [include]: ['modalContainer'] },
      textInputStyle: { [include]: ['textInput'] },
    }
  },
} satisfies Entries

/** Styles one of the dots below a carousel. */
export const dot = (backgroundColor: string) => ({ width: 8, height: 8, borderRadius: 4, margin: 3, backgroundColor })

/** Styles that several style entries have in common. An entry adds one with `[include]: ['name']`. */
export const mixins = {
  ...htmlMixins,
  lightboxImage: () => ({ flex: 1, alignSelf: 'center', width: '100%', height: '100%', resizeMode: 'contain' }),
  notificationBadge: () => ({
    width: 8,
    height: 8,
    borderRadius: 8,
    backgroundColor: variable('featuredColor'),
    position: 'absolute',
    right: -4,
    top: -4,
    zIndex: 99,
  }),
  disclosureIconStyle: () => ({ color: variable('text.color') }),
  disclosureItemIcon: () => ({ height: variable('text.fontSize') + 2 }),
  disclosureItemIconStyle: () => ({
    iconStyle: { color: variable('text.color'), marginRight: 15 },
    imageIconStyle: { tintColor: variable('text.color'), marginRight: 15 },
  }),
  ...inputMixins,
  refreshControl: () => ({
    tintColor: variable('text.color'),
    colors: variable('text.color'),
    progressBackgroundColor: variable('backgroundColor'),
  }),
  swiperDotStyle: () => dot('rgba(255,255,255,1)'),
  swiperActiveDotStyle: () => dot(variable('featuredColor')),
  ...searchMixins,
  badgeStyle: () => ({
    containerStyle: { backgroundColor: variable('primaryButtonBackgroundColor') },
    textStyle: { color: variable('primaryButtonText.color') },
  }),
  ...modalMixins,
  customLoginScreenStyles: () => ({
    caption: { color: variable('text.color'), paddingVertical: 10 },
    onboardingText: { textAlign: 'center', padding: 5, lineHeight: variable('text.fontSize') * LINEHEIGHT_FACTOR },
    swiperDotStyle: { [include]: ['swiperDotStyle'] },
    swiperActiveDotStyle: { [include]: ['swiperActiveDotStyle'] },
    textInputStyle: { [include]: ['textInput'] },
  }),
  statusBar: () => ({
    backgroundColor: variable('brivola.navigation.statusBarColor'),
    statusBarStyle: variable('brivola.navigation.statusBarStyle'),
  }),
  submitButtonSpinner: () => ({ color: variable('primaryButtonText.color'), size: 'large' }),
} satisfies Entries
