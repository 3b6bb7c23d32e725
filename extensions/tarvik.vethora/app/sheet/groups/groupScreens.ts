import { type Entries, include, sized, variable } from '@app/kit'
import { adaptColor } from '../../colours/adaptColor'
import { leaveModal, shadedBackground, shadedListRow, shadedRow } from '../shared'

export const membersText = () => ({ fontSize: variable('text.fontSize') * 0.8 })

/** Styles of the header above a group's details and its chat: name, number of members and button. */
export function groupHeader() {
  const fontSize = variable('text.fontSize')
  return {
    headerContainer: {
      backgroundColor: shadedBackground(),
      paddingVertical: variable('mediumGutter'),
      paddingHorizontal: variable('largeGutter'),
    },
    title: sized(fontSize * 1.2),
    membersText: membersText(),
    button: { view: { marginTop: variable('mediumGutter') }, text: { fontSize } },
  }
}

const refreshControl = { [include]: ['refreshControl'] }

const badge = () => ({
  badge: {
    borderRadius: 20,
    paddingVertical: 3,
    paddingHorizontal: 12,
    backgroundColor: variable('featuredColor'),
  },
  badgeText: { fontSize: variable('text.fontSize') * 0.8, color: variable('backgroundColor') },
})

export const groupScreenEntries = {
  'tarvik.groups.GroupsListScreen': () => ({
    refreshControl,
    itemContainer: shadedListRow(),
    mainSection: { flex: 1 },
    membersText: membersText(),
    ...badge(),
  }),
  'tarvik.groups.GroupDetailsScreen': () => ({
    refreshControl,
    scrollContainer: { paddingBottom: variable('largeGutter') },
    ...groupHeader(),
    htmlDescription: { tags: { p: { marginVertical: 0 } } },
    optionWrapper: { ...shadedRow(), marginBottom: variable('mediumGutter') },
    ...badge(),
    leaveGroupModal: leaveModal(),
  }),
  'tarvik.groups.MembersListScreen': () => ({
    refreshControl,
    itemContainer: { flexDirection: 'row', alignItems: 'center', height: 50, paddingHorizontal: variable('mediumGutter') },
    divider: { borderWidth: 0, borderBottomWidth: 0.5, borderBottomColor: adaptColor(0.15, variable('backgroundColor')) },
  }),
} satisfies Entries
