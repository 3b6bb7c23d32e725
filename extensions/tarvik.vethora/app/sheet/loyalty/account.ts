import { type Entries, fontWeight, include, variable } from '@app/kit'
import { getFontStyles } from '../../fonts/getFontStyles'
import { fontOf, sized, textStyle } from '../../fonts/textStyle'

/** The customer's account and its settings. */
export const accountEntries: Entries = {
  'tarvik.loyalty.AccountScreen': () => ({
    disclosureIconStyle: { [include]: ['disclosureIconStyle'] },
    disclosureItemIcon: { [include]: ['disclosureItemIcon'] },
    disclosureItemIconStyle: { [include]: ['disclosureItemIconStyle'] },
    disclosureIconColor: variable('primaryButtonBackgroundColor'),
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
      marginHorizontal: 15,
      marginVertical: 20,
    },
    itemValue: { flex: 1, minWidth: 0, marginLeft: 15, textAlign: 'right' },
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
  'tarvik.loyalty.PushNotificationsSwitch': () => ({ switch: { [include]: ['switch'] }, label: fontOf('caption') }),
}
