import { boldText, type Entries, fontFamily, include, LINEHEIGHT_FACTOR, textStyle, variable, withAlpha } from '@app/kit'
import { StyleSheet } from 'react-native'
import { dot } from '../mixins'
import { cardShadow, sharedValues, underline } from '../shared'

const refreshControl = { [include]: ['refreshControl'] }

const activateButton = {
  container: { padding: 12, paddingTop: 0 },
  button: { paddingVertical: 5, paddingHorizontal: 5, height: 'auto' },
}
/** Makes the button look like plain text while the reward is activated. */
const activated = { backgroundColor: 'transparent' }
const activatedText = () => ({ color: variable('featuredColor') })

/** Styles of rewards and contests, in lists and on their own screens. */
export const rewardEntries = {
  'tarvik.loyalty.ListBountiesView': () => ({
    titleStyle: {},
    pointsContainerStyle: {},
    pointsStyle: {},
    awardsRedeemTextStyle: { ...boldText(), lineHeight: variable('text.fontSize') * LINEHEIGHT_FACTOR },
    underlineStyle: underline(),
    featuredColor: variable('featuredColor'),
    completeProgressBarColor: variable('completeProgressBarColor'),
    halfcompleteProgressBarColor: variable('halfcompleteProgressBarColor'),
    incompleteProgressBarColor: variable('incompleteProgressBarColor'),
    progressBarBorderColor: variable('backgroundColor'),
  }),
  'tarvik.loyalty.BountyList': () => ({ dividerStyle: {} }),
  'tarvik.loyalty.ContestList': () => ({ dividerStyle: {} }),
  'tarvik.loyalty.BountyListScreen': () => ({ refreshControl }),
  'tarvik.loyalty.StampPassDetailsScreen': () => ({
    refreshControl,
  }),
  'tarvik.loyalty.RewardsSlider': () => ({
    sliderContainer: { backgroundColor: variable('backgroundColor'), paddingVertical: 25 },
    title: {
      fontSize: variable('text.fontSize') * 1.2,
      lineHeight: variable('text.fontSize') * 1.3,
      fontWeight: '700',
      fontFamily: fontFamily(variable('text.fontFamily'), '700'),
    },
    itemContainer: {
      alignSelf: 'stretch',
      backgroundColor: variable('backgroundColor'),
      marginHorizontal: 7.5,
      padding: 10,
      ...cardShadow('#000000', 2),
    },
    // If these widths are undefined, an item is half as wide as the window, and its image takes 60 % of the item.
    customItemWidth: undefined,
    itemImageWidth: undefined,
    itemImage: {},
    itemName: {},
    pointStyle: {},
  }),
  'tarvik.loyalty.SweepstakeComponent': () => ({
    wrapper: {
      backgroundColor: variable('backgroundColor'),
      borderRadius: 8,
      marginBottom: 20,
      paddingBottom: 20,
      ...cardShadow(variable('text.color'), 3),
    },
    imageContainer: { width: '100%', overflow: 'hidden', borderTopLeftRadius: 8, borderTopRightRadius: 8 },
    textContainer: { paddingHorizontal: 28, marginTop: 20, alignItems: 'center' },
    title: {},
    description: { marginTop: 10, textAlign: 'center' },
    expirationDate: { fontSize: variable('text.fontSize') * 0.9, color: withAlpha(variable('text.color'), 0.7), marginTop: 10 },
    buttonWrapper: {},
    button: {},
  }),
  'tarvik.loyalty.BountyImageSwiper': () => ({ dotStyle: dot('rgba(0,0,0,.2)'), activeDotStyle: dot(variable('featuredColor')) }),
  'tarvik.loyalty.FavouriteReward': () => ({
    container: {},
    descriptionWrapper: {},
    animationWrapper: {},
    buttonText: {},
    previewImage: { marginBottom: 12, width: variable('sizes.window.width') / 2 - 2 * variable('mediumGutter') },
    image: { width: 46, height: 46, marginBottom: 12, tintColor: variable('featuredColor') },
  }),
  'tarvik.loyalty.BountyDetailsScreen': () => ({
    title: textStyle('title'),
    subtitleStyle: { marginRight: 15, flex: 1 },
    locationPinIconColor: variable('subtitle.color'),
    underlineStyle: underline(),
    stickyFooter: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: variable('lineColor'),
      alignItems: 'center',
      paddingVertical: 16,
    },
    fullfilledRequirementIconStyle: { color: sharedValues().fulfilledRequirementIconColor },
  }),
  'tarvik.loyalty.ContestDetailScreen': () => ({ title: textStyle('title') }),
  'tarvik.loyalty.ActivateRewardButton': () => ({
    ...activateButton,
    activatedButtonStyle: {
      ...activateButton,
      button: { ...activateButton.button, ...activated },
      text: activatedText(),
    },
  }),
  'tarvik.loyalty.SmallActivateRewardButton': () => ({
    container: { width: 80 },
    button: { height: 35 },
    text: { fontSize: variable('text.fontSize') * 0.8 },
    // Undefined means that the button looks the same after the reward was activated.
    activatedButtonStyle: undefined,
  }),
  'tarvik.loyalty.ActivateRewardButtonDetailScreen': () => ({
    button: { width: '80%' },
    activatedButtonStyle: { button: { width: '80%', ...activated }, text: activatedText() },
  }),
} satisfies Entries
