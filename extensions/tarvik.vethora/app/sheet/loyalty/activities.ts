import { type Entries, variable } from '@app/kit'
import { sized, textStyle } from '../../fonts/textStyle'

/** How a customer came by his points and what he spent them on. */
export const activityEntries: Entries = {
  'tarvik.loyalty.ActivityFeedComponent': () => {
    const featuredColor = variable('featuredColor')
    const text = textStyle('text')
    return {
      container: { paddingHorizontal: 15 },
      itemContainer: { flexDirection: 'row', alignItems: 'center', flex: 1 },
      imageWrapper: { width: 40, marginRight: 10, alignItems: 'center' },
      imageSeparator: { width: 1.4, flex: 1, backgroundColor: featuredColor },
      image: { width: 40, height: 40, margin: 0, padding: 0, tintColor: featuredColor },
      contentWrapper: { flex: 1, paddingVertical: 25 },
      pointsText: { ...text, ...sized(variable('text.fontSize') + 4), flex: 1 },
      highlightedText: { color: featuredColor },
      dateText: text,
      messageText: { ...text, marginTop: 2 },
    }
  },
  'tarvik.loyalty.ActivityFeedItem': () => ({
    cardStyle: { marginHorizontal: 16, marginVertical: 8, padding: 8, height: 'auto' },
    verticalContainer: { justifyContent: 'flex-start' },
    touchableIconColor: variable('featuredColor'),
  }),
}
