import { type Entries, getFontStyles, textFont, textStyle, variable } from '@app/kit'
import { StyleSheet } from 'react-native'
import { vrelmont } from '../names'

export const genericSortEntries = {
  [vrelmont('GenericSort')]: () => {
    const line = { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: variable('lineColor') }
    const featuredColor = variable('featuredColor')
    return {
      // `background` has no effect. It's only kept for clients' themes that read it.
      container: { background: variable('backgroundColor'), flex: 1 },
      titleSection: { flexDirection: 'row', alignItems: 'center', paddingTop: 6, paddingBottom: 16, minHeight: 24, ...line },
      titleButtons: {
        wrapper: { flex: 30 },
        icon: { marginVertical: 0 },
        button: { alignSelf: 'flex-start', marginLeft: 15 },
        buttonText: { ...textStyle('text'), fontSize: 13 },
      },
      title: {
        ...getFontStyles(variable('title.fontFamily'), variable('title.fontWeight')),
        color: featuredColor,
        flex: 40,
        textAlign: 'center',
      },
      contentWrapper: { padding: 15 },
      contentSection: { paddingVertical: 10 },
      contentSectionTitle: textFont('700'),
      listItem: { flexDirection: 'row', paddingVertical: 15, ...line },
      listItemIcon: { marginRight: 5, height: 18, color: featuredColor },
      activeListItem: { color: featuredColor },
    }
  },
} satisfies Entries
