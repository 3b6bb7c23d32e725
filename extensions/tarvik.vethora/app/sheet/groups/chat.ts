import { platform } from '@app/device/platform'
import { type Entries, variable } from '@app/kit'
import { adaptColor } from '../../colours/adaptColor'
import { groupHeader } from './groupScreens'

const centred = { alignItems: 'center', justifyContent: 'center' }

/** Styles of a chat's messages and its text field. */
export const chatEntries = {
  'tarvik.sendbird.ChatWindowScreen': () => ({
    screen: { backgroundColor: variable('chatWindowBackgroundColor') },
    spinnerContainer: { flex: 1, ...centred },
    ...groupHeader(),
  }),
  'tarvik.sendbird.MessageBubble': messageBubble,
  'tarvik.sendbird.NewMessagesLabel': newMessagesLabel,
  'tarvik.sendbird.ChatEncryptionMessage': encryptionNote,
  'tarvik.sendbird.ChatInputBox': inputBox,
  'tarvik.sendbird.ProgressBar': () => ({
    container: { height: 5, width: '100%' },
    progress: { height: 5, backgroundColor: variable('featuredColor') },
  }),
} satisfies Entries

function messageBubble() {
  const text = { fontSize: 13, color: variable('messageTextColor') }
  const small = { ...text, fontSize: 10 }
  return {
    container: {
      borderRadius: 30,
      padding: 15,
      marginLeft: 40,
      marginRight: 20,
      backgroundColor: variable('messageBackgroundColor'),
    },
    secondaryContainer: {
      marginLeft: 49,
      marginRight: 40,
      backgroundColor: variable('messageSecondaryBackgroundColor'),
    },
    firstMessage: { borderTopEndRadius: 0 },
    firstMessageSecondary: { borderTopStartRadius: 0 },
    fileMessage: { flexDirection: 'row', alignItems: 'center' },
    withProfileImage: { marginLeft: 10 },
    text,
    secondaryText: text,
    linkText: { ...text, color: variable('messageLinkColor') },
    nickname: { ...text, fontWeight: 'bold' },
    date: { ...small, textAlign: 'right' },
    dateSecondary: small,
    profileImage: { width: 24, height: 24, borderRadius: 12 },
    docImage: { width: 200, height: 200 },
    fileNameText: text,
    fileSizeText: small,
  }
}

function newMessagesLabel() {
  const featuredColor = variable('featuredColor')
  const line = { flex: 1, height: 1, backgroundColor: featuredColor }
  return {
    text: { fontSize: 10, color: variable('text.color') },
    leadingLine: line,
    trailingLine: line,
    textContainer: {
      borderRadius: 100,
      borderWidth: 1,
      borderColor: featuredColor,
      paddingHorizontal: 10,
      paddingVertical: 4,
    },
  }
}

function encryptionNote() {
  const featuredColor = variable('featuredColor')
  return {
    container: {
      // Turns the note upright, because the list of messages is drawn upside down.
      transform: platform.os === 'android' ? [{ rotate: '180deg' }] : [{ scaleY: -1 }],
      alignSelf: 'center',
      alignItems: 'center',
      maxWidth: 205,
      borderWidth: 1,
      borderColor: featuredColor,
      borderRadius: 8,
      padding: 10,
      backgroundColor: variable('backgroundColor'),
    },
    text: { fontSize: 10, textAlign: 'center' },
    image: { width: 24, height: 24, tintColor: featuredColor },
  }
}

function inputBox() {
  const background = variable('chatInputBackgroundColor')
  const color = variable('text.color')
  const icon = (size: number) => ({ width: size, height: size, color: variable('featuredColor') })
  return {
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 15,
      paddingVertical: 10,
      backgroundColor: background,
      borderTopWidth: 1,
      borderTopColor: adaptColor(-0.1, background),
    },
    attachIcon: { icon: icon(24), wrapper: { marginRight: 10 } },
    input: {
      flex: 1,
      minHeight: 37,
      maxHeight: 80,
      borderRadius: 100,
      borderWidth: 2,
      borderColor: color,
      paddingLeft: 15,
      paddingRight: 44,
    },
    placeholderTextColor: adaptColor(-0.1, color),
    sendIcon: { icon: icon(29), wrapper: { position: 'absolute', top: '50%', right: 20 } },
  }
}
