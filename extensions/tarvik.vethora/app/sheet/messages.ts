import { type Entries, LINEHEIGHT_FACTOR, textFont, textStyle, variable } from '@app/kit'

const title = () => ({ ...textFont('700'), paddingTop: 5, lineHeight: variable('title.fontSize') * LINEHEIGHT_FACTOR })

/** Styles of the inbox, the question about push messages, and the posts of a social page. */
export const messageEntries = {
  'tarvik.messaging-center.MessageDetailScreen': () => ({ featuredColor: variable('featuredColor'), title: title() }),
  'tarvik.messaging-center.MessageListItem': () => ({
    featuredColor: variable('featuredColor'),
    title: title(),
    swipeDeleteButton: {
      flex: 1,
      width: 80,
      backgroundColor: '#E94F37',
      alignItems: 'center',
      justifyContent: 'center',
    },
    swipeButtonIconColor: '#FFFFFF',
  }),
  'tarvik.messaging-center.PushNotificationDialog': () => ({
    container: {
      backgroundColor: variable('backgroundColor'),
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 15,
    },
    mainContentWrapper: { flex: 1, alignItems: 'center', justifyContent: 'center', width: '100%' },
    icon: { width: 70, height: 100, tintColor: variable('text.color'), margin: 0, padding: 0 },
    title: {
      ...textStyle('text'),
      ...textFont('700'),
      fontSize: 26,
      lineHeight: 30,
      textAlign: 'center',
      paddingHorizontal: 15,
    },
    bulletIcon: { height: 18, tintColor: variable('featuredColor'), margin: 0 },
    listText: { ...textStyle('text'), marginLeft: 7, marginTop: 0, marginBottom: 0 },
    highlightedText: { color: variable('featuredColor'), fontSize: 15 },
  }),
  'tarvik.fbnewsfeed.ListPostView': () => ({ featuredColor: variable('featuredColor') }),
  'tarvik.fbnewsfeed.PostDetailScreen': () => ({ featuredColor: variable('featuredColor') }),
} satisfies Entries
