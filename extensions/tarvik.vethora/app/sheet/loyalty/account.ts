import { type Entries, fontOf, fontWeight, getFontStyles, include, sized, textStyle, variable } from '@app/kit'

const noPadding = { paddingVertical: 0, paddingHorizontal: 0 }

/** Styles of the customer's account, its settings and the profile form. */
export const accountEntries = {
  'tarvik.loyalty.AccountScreen': () => ({
    disclosureIconStyle: { [include]: ['disclosureIconStyle'] },
    disclosureIconColor: variable('primaryButtonBackgroundColor'),
    disclosureItemIcon: { [include]: ['disclosureItemIcon'] },
    disclosureItemIconStyle: { [include]: ['disclosureItemIconStyle'] },
    customUserFieldStyle: { paddingVertical: 18, paddingHorizontal: 15 },
    pushNotification: {
      button: {
        width: 'auto',
        height: 36,
        borderRadius: 8,
        borderWidth: 1,
        borderColor: variable('text.color'),
        backgroundColor: 'transparent',
      },
      text: {
        fontSize: 15,
        fontWeight: fontWeight('normal'),
        letterSpacing: 0,
        color: variable('text.color'),
        paddingHorizontal: 10,
        margin: 0,
      },
    },
  }),
  'tarvik.loyalty.MaterialAccountScreen': () => ({
    refreshControl: { [include]: ['refreshControl'] },
    itemContainer: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      flexWrap: 'wrap',
      marginHorizontal: 15,
      marginVertical: 20,
    },
    itemLabel: {},
    // If a long label leaves too little room, the value moves below the label.
    itemValue: { flex: 1, minWidth: '40%', marginLeft: 15, textAlign: 'right' },
    divider: { marginHorizontal: 15 },
  }),
  'tarvik.loyalty.AccountCancelModal': () => ({
    modalContainer: { [include]: ['modalContainer'] },
    modalInnerContainer: { [include]: ['modalInnerContainer'] },
    scrollContainer: { flexGrow: 0 },
    divider: { backgroundColor: variable('modalHighlightColor') },
    buttonContainer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    buttonText: { color: variable('modalHighlightColor'), textAlign: 'center' },
    modalText: { color: variable('modalTextColor') },
  }),
  'tarvik.loyalty.AccountCancelComponent': () => ({ container: {}, text: {} }),
  'tarvik.loyalty.LogoutComponent': () => ({ container: {}, button: {}, text: {} }),
  'tarvik.loyalty.PasswordChangeScreen': () => ({
    title: {
      ...textStyle('text'),
      ...getFontStyles(variable('title.fontFamily'), '500'),
      ...sized(21),
      paddingHorizontal: 15,
      paddingTop: 20,
      paddingBottom: 5,
    },
  }),
  'tarvik.loyalty.PushNotificationsSwitch': () => ({
    container: {},
    row: {},
    switch: { [include]: ['switch'] },
    label: fontOf('caption'),
    divider: {},
  }),
  'tarvik.loyalty.EditProfileScreen': () => ({
    switch: { [include]: ['switch'] },
    countryPickerStyle: {
      button: { borderBottomWidth: 0, paddingHorizontal: 15, height: variable('text.fontSize') + 40, alignItems: 'center' },
    },
  }),
  'tarvik.loyalty.MaterialEditProfileScreen': () => {
    const text = textStyle('text')
    return {
      sectionWrapper: { marginTop: 35 },
      sectionTitle: { ...text, ...sized(variable('text.fontSize') * 1.5), marginBottom: 15 },
      componentsWrapper: {},
      fieldContainer: { marginTop: 20, paddingHorizontal: 15, flex: 1, width: '100%' },
      rowFieldContainer: { marginRight: 15 },
      fieldLabel: { padding: 0, margin: 0, marginBottom: 8 },
      textInputBox: { [include]: ['materialTextInputStyle'], height: 40, ...noPadding },
      fieldInfoText: { ...text, marginBottom: 4 },
      genderWrapper: { marginTop: 8 },
      radioButton: { innerColor: variable('featuredColor'), outerColor: variable('featuredColor') },
      radioButtonLabel: text,
      dateTouchBody: { height: 'auto' },
      divider: { backgroundColor: variable('lineColor') },
      switch: { [include]: ['switch'] },
      materialDropDownButton: {
        [include]: ['materialDropDownButton'],
        horizontalContainer: noPadding,
        selectedOption: { height: 30, ...noPadding },
      },
      saveButtonWrapper: { marginVertical: 40 },
      saveButton: {},
      saveButtonText: textStyle('primaryButtonText'),
    }
  },
} satisfies Entries
