import { type Entries, sized, variable } from '@app/kit'

const centred = { alignItems: 'center', justifyContent: 'center' }
const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 })

/** Styles of a chat partner's picture and name. */
const person = {
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 80,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(130, 130, 130, 0.1)',
  },
  image: circle(50),
  text: { flex: 1, marginLeft: 15 },
  nickname: { fontWeight: 'bold' },
}

/** Styles of the lists of chats and of their members. */
export const channelEntries = {
  'tarvik.sendbird.SectionHeader': () => ({
    container: { height: 57, justifyContent: 'center', paddingHorizontal: 20, backgroundColor: '#FFFFFF' },
    text: { ...sized(21), color: '#333333' },
  }),
  'tarvik.sendbird.ExistingChannelListItem': () => ({
    ...person,
    indicator: { ...circle(12), position: 'absolute', top: 0, right: 0 },
    unreadCountContainer: { ...circle(16), ...centred, backgroundColor: '#FF4F4F' },
    unreadCountText: { fontSize: 10, color: 'white' },
    date: { fontSize: 10 },
    unreadText: { fontWeight: 'bold' },
  }),
  'tarvik.sendbird.MemberListItem': () => person,
  'tarvik.sendbird.SearchBar': () => ({
    placeholderTextColor: 'rgba(0, 0, 0, 0.3)',
    container: { paddingHorizontal: 20, paddingVertical: 15, backgroundColor: variable('backgroundColor') },
    input: {
      height: 40,
      borderRadius: 100,
      borderWidth: 1,
      borderColor: 'transparent',
      paddingLeft: 20,
      paddingRight: 44,
      backgroundColor: '#F9F9F9',
      color: '#333333',
    },
    inputFocused: { borderColor: '#828282' },
    icon: { width: 16, height: 16, color: '#828282' },
    iconWrapper: { position: 'absolute', right: 35, top: 28 },
  }),
  'tarvik.sendbird.EmptyChannelListComponent': () => ({
    image: { width: variable('sizes.window.width') - 80, height: (variable('sizes.window.width') * 227) / 812 },
    title: { textAlign: 'center', marginTop: 30 },
    description: { textAlign: 'center', marginTop: 10 },
  }),
  'tarvik.sendbird.ErrorModal': () => ({
    outerContainer: { flex: 1, ...centred, padding: 20 },
    container: {
      width: '100%',
      borderRadius: 10,
      paddingVertical: 68,
      paddingHorizontal: 42,
      backgroundColor: variable('errorModalBackgroundColor'),
    },
    title: { ...sized(21), textAlign: 'center' },
    description: { textAlign: 'center', marginTop: 10 },
  }),
} satisfies Entries
