import { type Entries, include, uprightTextStyle, variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'

const codeSize = { width: 130, height: 130 }

/** Styles for inviting friends and for entering a friend's code. */
export const invitationEntries = {
  'tarvik.loyalty.FriendInviteModal': () => ({
    [include]: ['commonFriendModals'] as const,
    qrCodeBox: {
      wrapper: { ...codeSize, alignItems: 'center', justifyContent: 'center' },
      image: { ...codeSize, tintColor: variable('modalHighlightColor') },
      imageWrapper: { marginVertical: 10 },
    },
  }),
  'tarvik.loyalty.FriendInviteRedeemModal': () => ({
    [include]: ['commonFriendModals'] as const,
    placeholderText: { color: withAlpha(variable('modalTextColor'), 0.5) },
  }),
  'tarvik.loyalty.SendPointsScreen': () => ({ shareButton: {} }),
  'tarvik.loyalty.FriendInviteScreen': () => ({
    container: { backgroundColor: variable('backgroundColor'), marginHorizontal: variable('mediumGutter') },
    navBarTitle: uprightTextStyle('brivola.navigation.navBarText'),
    image: { width: 200, height: 200, marginTop: 50 },
    rawCodeWrapper: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      flex: 1,
      paddingVertical: variable('mediumGutter'),
      marginBottom: 25,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: variable('lineColor'),
    },
    textWrapper: { marginTop: 40, marginBottom: 25, alignItems: 'center' },
    title: { fontSize: variable('text.fontSize') * 1.1, lineHeight: 28, textAlign: 'center', marginBottom: 5 },
    text: { lineHeight: 22, textAlign: 'center' },
  }),
} satisfies Entries
