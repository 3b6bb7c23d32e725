/*
 * Assembles the styles of one screen from five helpers, whose results are spread into a single
 * flat object. Their top-level names must stay distinct, since a later helper would silently
 * replace an equal name of an earlier one. Some helpers are constants declared below the table;
 * that works because the table's function runs only after the module has loaded, while calling it
 * during import would throw. Most values are styles, but the two text entries for the active and
 * neutral button are plain colours.
 */
import { type Entries, getFontStyles, include, readableOn, sized, textFont, textStyle, variable } from '@app/kit'
import { StyleSheet } from 'react-native'

/**
 * Used for the lines of the fields and the outline of the step button, so they stay equally thin.
 */
const hairline = StyleSheet.hairlineWidth

/** Styles of the multi-step registration. */
export const groupedRegistrationEntries = {
  'tarvik.auth.GroupedRegisterScreen': () => ({
    ...frame(),
    ...fields(),
    ...termsCheckBox(),
    ...stepButton(),
    ...navigationBar(),
  }),
} satisfies Entries

/**
 * The bar is rounded only at its right end, where it grows; the left end stays square. No width is
 * set for the progress here.
 */
const frame = () => ({
  container: { backgroundColor: variable('regScreenContainerBackgroundColor') },
  contentContainer: { paddingVertical: 70, paddingHorizontal: 15 },
  progressBar: {
    container: { width: '100%', backgroundColor: variable('regScreenProgressBackgroundColor') },
    progress: {
      height: 8,
      backgroundColor: variable('featuredColor'),
      borderTopRightRadius: 8,
      borderBottomRightRadius: 8,
    },
  },
  stepsText: { color: variable('featuredColor'), fontSize: variable('caption.fontSize'), marginBottom: 8 },
  groupTitle: { ...textFont('700'), ...sized(26), marginRight: 5 },
})

/**
 * A field has a bottom line of the same width in both states and only the colour changes, so
 * nothing shifts when the state does. The box has the screen's own background, which leaves that
 * line as its only visible edge. The dropdown drops its side padding to line up with the text of
 * the fields.
 */
const fields = () => ({
  fieldContainer: { marginTop: 30, width: '100%', flex: 1 },
  textInputStyle: { [include]: ['textInput'] },
  textInputBox: {
    [include]: ['materialTextInputStyle'],
    backgroundColor: variable('regScreenContainerBackgroundColor'),
    // The text begins at the field's edge, so the browser's focus outline needs some distance.
    withBorder: { borderWidth: 0, borderBottomWidth: hairline, borderColor: variable('featuredColor'), outlineOffset: 4 },
    withoutBorder: { borderBottomWidth: hairline, borderColor: variable('lineColor') },
  },
  divider: { backgroundColor: variable('lineColor') },
  materialDropDownButton: {
    [include]: ['materialDropDownButton'],
    horizontalContainer: { paddingHorizontal: 0, paddingVertical: 10 },
  },
  switch: { [include]: ['switch'] },
  radioButton: { innerColor: variable('featuredColor'), outerColor: variable('featuredColor') },
  radioButtonLabel: textStyle('text'),
})

/**
 * The icon of 40 is larger than the box of 32, so the box centres it and clips what sticks out at
 * its rounded corners. Both icons share their measures, which keeps the box unchanged when it is
 * ticked.
 */
function termsCheckBox() {
  const color = variable('text.color')
  const icon = { fontSize: 42, width: 40, height: 40 }
  return {
    checkBox: {
      checkBoxColor: color,
      checkBoxStyle: {
        width: 32,
        height: 32,
        paddingVertical: 0,
        paddingHorizontal: 0,
        borderRadius: 8,
        borderWidth: 1,
        borderColor: color,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
      },
    },
    checkedIcon: { ...icon, color },
    // The same colour as the screen, so that the box looks empty.
    uncheckedIcon: { ...icon, color: variable('regScreenContainerBackgroundColor') },
    checkBoxDescription: { fontSize: 12, lineHeight: 16, color, marginTop: 0 },
    highlightedText: { color: variable('featuredColor'), fontSize: variable('text.fontSize') + 1 },
  }
}

/** Returns the client's colour for text on buttons if it is readable on this background, else white or black. */
const textOnButton = (background: string) =>
  readableOn(background, variable('secondaryButtonTextColor'), readableOn(background, '#FFFFFF', '#000000'))

/** Styles of a step's button. It is "active" once all fields of the step are valid. */
const stepButton = () => ({
  button: { width: 'auto', borderWidth: hairline, borderColor: variable('featuredColor') },
  buttonActive: { backgroundColor: variable('featuredColor') },
  buttonNeutral: { backgroundColor: variable('regScreenContainerBackgroundColor') },
  buttonText: { ...textFont('700'), margin: 0, paddingHorizontal: 27 },
  buttonActiveText: textOnButton(variable('featuredColor')),
  buttonNeutralText: variable('featuredColor'),
})

/**
 * Both items take the theme's icon colour, so the text on the right matches the icon on the left.
 */
function navigationBar() {
  const color = variable('brivola.navigation.navBarIconsColor')
  // The theme may lack this text style. Without the empty fallback, destructuring would throw;
  // with it, both values are undefined and getFontStyles receives them as such. The weight is not
  // taken over, as the text is set to 'normal' below.
  const { fontFamily, fontStyle } = variable('primaryButtonText') ?? {}
  return {
    navigationBarLeftItem: { icon: { color } },
    navigationBarRightItem: { text: { ...getFontStyles(fontFamily, 'normal', fontStyle), color } },
  }
}
