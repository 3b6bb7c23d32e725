/*
 * Provides style functions for the registration form, its pickers and the terms. Small helpers
 * supply values that depend on the theme or the device, and they run only when a style function is
 * called. The wide text field comes from signIn.ts, so a change there also alters the
 * registration.
 */
import { byDevice, type Entries, include, LINEHEIGHT_FACTOR, textFont, textStyle, variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'
import { wideField } from './signIn'

/**
 * Half-transparent text colour for what is not filled in yet: the date's placeholder and the
 * unselected country.
 */
const paleColor = () => withAlpha(variable('text.color'), 0.5)

/**
 * Extra space above the terms, added to a base of 20. With paddings of 24 and 28 in the theme, the
 * terms start at 44 or 48, and at 20 on other devices. Both variables are read on any device,
 * because the object is complete before byDevice chooses from it.
 */
const notchPadding = (): number =>
  byDevice({
    iPhoneX: variable('sizes.iphone.X.notchPadding'),
    iPhoneXR: variable('sizes.iphone.XR.notchPadding'),
    default: 0,
  })

/** Styles of the registration, of the fields that it shares with the profile, and of the terms. */
export const registrationEntries = {
  'tarvik.auth.RegisterScreen': () => ({
    checkBox: { [include]: ['tosCheckBoxStyle'], checkBoxColor: variable('text.color') },
    textInputStyle: wideField(),
    // Misspelt on purpose: clients' themes use this key.
    conutryPickerButton: { height: 55, paddingHorizontal: 15, paddingVertical: 4, alignItems: 'center' },
    switch: { [include]: ['switch'] },
  }),
  'tarvik.auth.FriendInviteCode': friendInviteCode,
  'tarvik.auth.VrelDatePicker': () => {
    // Shared by the chosen date and the placeholder, which overrides only the colour, so the line
    // keeps its measures when a date appears.
    const dateText = { ...textFont('normal'), fontSize: variable('text.fontSize'), color: variable('text.color') }
    return {
      dateTouchBody: { flexDirection: 'row', alignItems: 'center', width: '100%', height: 55 },
      dateInput: {
        [include]: ['baseTextInputStyle'],
        alignItems: 'flex-start',
        justifyContent: 'center',
        borderWidth: 0,
        width: '100%',
      },
      dateText,
      placeholderText: { ...dateText, color: paleColor() },
    }
  },
  'tarvik.auth.CountryPicker': () => ({
    countryPickerStyle: { [include]: ['countryPickerStyle'] },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: variable('backgroundColor'),
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: variable('lineColor'),
    },
    buttonText: { ...textStyle('text'), lineHeight: variable('text.fontSize') * LINEHEIGHT_FACTOR, paddingVertical: 10 },
    notSelectedTextStyle: { color: paleColor() },
  }),
  'tarvik.auth.ProfileImage': () => ({
    editIcon: { color: '#FFFFFF' },
    featuredColor: variable('featuredColor'),
    overlayColor: variable('backgroundColor'),
  }),
  'tarvik.auth.TOSModal': () => {
    // The title, the divider and the close button use this colour. The button's text takes the
    // modal's background colour instead, so it looks cut out of the button.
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
} satisfies Entries

/**
 * Must remain a function declaration: the table above refers to it by name while the module loads,
 * which works only because declarations are hoisted. A constant at this place would throw on
 * import. The same frame serves both border states, so the field looks alike in either and its
 * size does not jump.
 */
function friendInviteCode() {
  const frame = { borderWidth: 1, borderColor: variable('lineColor') }
  return {
    container: { marginTop: 30 },
    checkbox: {
      wrapper: { flexDirection: 'row', alignItems: 'center', marginBottom: 16 },
      checkBoxStyle: { paddingVertical: 10, paddingHorizontal: 0, marginRight: 8, marginLeft: -2 },
      checkboxDescription: { fontSize: 16, color: variable('featuredColor'), marginTop: 0 },
    },
    textInputBox: {},
    textInputStyle: { paddingVertical: 20, paddingHorizontal: 15, borderRadius: 4, withBorder: frame, withoutBorder: frame },
  }
}
