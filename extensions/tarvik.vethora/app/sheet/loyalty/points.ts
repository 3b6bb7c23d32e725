import {
  type Entries,
  LINEHEIGHT_FACTOR,
  legibleColour,
  readableOn,
  sized,
  textStyle,
  uprightTextStyle,
  variable,
} from '@app/kit'

const withLines = (name: string) => ({
  ...textStyle(name),
  lineHeight: variable(`${name}.fontSize`) * LINEHEIGHT_FACTOR,
})

/** Styles of the customer's points, status and history. */
export const pointEntries = {
  'tarvik.loyalty.VrelProfile': () => ({
    viewStyle: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 24, marginTop: 20, marginBottom: 16 },
    numberStyle: withLines('vrelProfilePointsAndAwardsNumbers'),
    textStyle: { ...withLines('vrelProfilePointsAndAwardsText'), paddingTop: 2 },
    dividerStyle: {
      alignSelf: 'stretch',
      borderLeftWidth: 1,
      borderLeftColor: variable('lineColor'),
      marginHorizontal: 16,
    },
    overlayColor: variable('backgroundColor'),
  }),
  'tarvik.loyalty.ProfileComponent': () => ({
    simple: {
      container: { flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
      name: { ...sized(23), marginTop: -5, textAlign: 'center', textTransform: 'uppercase' },
    },
  }),
  'tarvik.loyalty.LoyaltyPoints': () => {
    // Older themes have the radius in `pointsBorderRadius.fontSize`.
    const borderRadius = variable('pointsBorderRadius.fontSize') ?? variable('pointsBorderRadius')
    return {
      container: {
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'flex-start',
        backgroundColor: variable('pointsBackgroundColor'),
        borderRadius,
      },
      icon: {
        width: 22,
        height: 22,
        marginVertical: 2,
        marginLeft: 1,
        borderRadius,
        tintColor: legibleColour(
          variable('pointsBackgroundColor'),
          variable('pointsIconColor'),
          variable('pointsText.color'),
          false,
        ),
      },
      text: textStyle('text'),
      pointsText: { ...uprightTextStyle('pointsText'), color: onBadge(variable('pointsText.color')) },
    }
  },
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
} satisfies Entries

/** Returns a text colour that is readable on the badge. Dark themes often have a bright badge, but a light text colour. */
function onBadge(color: string): string {
  const background = variable('pointsBackgroundColor')
  return readableOn(background, color, readableOn(background, '#000000', '#FFFFFF'))
}
