import { type Entries, include, type Style, variable } from '@app/kit'

export const registrationEntries: Entries = {
  'tarvik.auth.RegisterScreen': () => ({
    checkBox: { [include]: ['tosCheckBoxStyle'], checkBoxColor: variable('text.color') },
    textInputStyle: { [include]: ['textInput'] },
    // The registration reads the key in this spelling.
    conutryPickerButton: { height: 55, paddingHorizontal: 15, paddingVertical: 4, alignItems: 'center' },
    switch: { [include]: ['switch'] },
  }),
  'tarvik.auth.FriendInviteCode': friendInviteCode,
}

function friendInviteCode(): Style {
  const frame = { borderWidth: 1, borderColor: variable('lineColor') }
  return {
    container: { marginTop: 30 },
    checkbox: {
      wrapper: { flexDirection: 'row', alignItems: 'center', marginBottom: 16 },
      checkBoxStyle: { paddingVertical: 10, paddingHorizontal: 0, marginRight: 8, marginLeft: -2 },
      checkboxDescription: { fontSize: 16, color: variable('featuredColor'), marginTop: 0 },
    },
    textInputStyle: { paddingVertical: 20, paddingHorizontal: 15, borderRadius: 4, withBorder: frame, withoutBorder: frame },
  }
}
