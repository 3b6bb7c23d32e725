import { type Entries, include, variable } from '@app/kit'
import { sized, textStyle } from '../../fonts/textStyle'

const noPadding = { paddingVertical: 0, paddingHorizontal: 0 }

/** Editing the profile. */
export const profileEntries: Entries = {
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
}
