import { boldText, type Entries, fontOf, getFontStyles, include, variable } from '@app/kit'
import { navigationBarButton, sharedValues, underline } from '../shared'

const contentContainerStyle = () => ({ backgroundColor: variable('backgroundColor'), flexGrow: 1 })

/** Styles of the loyalty home, the screens opened from it, and configured screens. */
export const homeEntries = {
  'tarvik.loyalty.LoyaltyScreen': () => ({
    ...couponField(),
    refreshControl: { [include]: ['refreshControl'] },
    dashboardTextStyle: boldText(),
    underlineStyle: underline(),
  }),
  'tarvik.loyalty.RefreshControl': () => ({ [include]: ['refreshControl'] as const }),
  'tarvik.loyalty.AccountNavigationBarItem': navigationBarButton,
  'tarvik.loyalty.SubNavigation': () => ({
    divider: { borderWidth: 0.5, borderColor: variable('brivola.navigation.subNavListBorderColor'), padding: 0, margin: 0 },
    itemContainer: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      padding: variable('mediumGutter'),
    },
    itemText: { ...boldText(), ...sharedValues().navigationListTextStyle },
    icon: { color: variable('featuredColor') },
  }),
  'tarvik.loyalty.ClickableImageSections': () => ({
    container: { position: 'relative' },
    sectionsContainer: { [include]: ['fillParent'], zIndex: 9, flex: 1 },
    touchableSection: { flex: 1, backgroundColor: 'transparent' },
    imageWidth: variable('sizes.window.width') - 2 * variable('mediumGutter'),
  }),
  'tarvik.loyalty.GenericScreen': () => ({
    screen: {},
    rootElementContainer: {},
    contentContainerStyle: contentContainerStyle(),
  }),
  'tarvik.loyalty.GenericListScreen': () => ({
    screen: {},
    contentContainerStyle: contentContainerStyle(),
    emptyState: { marginVertical: variable('largeGutter') },
    actionButtonGroup: { paddingBottom: variable('smallGutter'), zIndex: 10 },
    buttonGroupText: fontOf('title'),
    notificationBadge: {
      [include]: ['notificationBadge'],
      width: 10,
      height: 10,
      left: -1,
      right: null,
      top: -1,
      borderWidth: 1,
      borderColor: variable('backgroundColor'),
    },
    bottomSheet: { container: { marginHorizontal: variable('mediumGutter'), marginTop: variable('largeGutter') } },
  }),
  'tarvik.loyalty.GenericTabScreen': () => ({
    screen: { backgroundColor: variable('backgroundColor') },
    tabViewContainer: { backgroundColor: variable('backgroundColor') },
    tabStyles: { label: getFontStyles(variable('title.fontFamily'), 'bold') },
  }),
  'tarvik.loyalty.ContainerComponent': () => ({ container: {}, image: {} }),
  'tarvik.loyalty.HelpSection': () => ({ wrapper: {}, container: {}, title: {}, headerWrapper: {}, footerWrapper: {} }),
  'tarvik.loyalty.RowComponent': () => ({ flexDirection: 'row' }),
} satisfies Entries

/** Styles the field for coupon codes. Its input and button look like one control, with the border of the primary button. */
function couponField() {
  const { buttonBorderRadius, buttonBorderWidth, buttonHeight } = sharedValues()
  const color = variable('text.color')
  // The input must always have a border. If the theme's buttons have none, the border gets their background colour.
  const edge =
    buttonBorderWidth === 0
      ? { borderWidth: 2, borderColor: variable('primaryButtonBackgroundColor') }
      : { borderWidth: buttonBorderWidth, borderColor: variable('primaryButtonBorderColor') }

  return {
    textInputTextColor: color,
    textInputHeight: buttonHeight,
    textInputStyle: {
      color,
      flex: 1,
      ...edge,
      borderTopLeftRadius: buttonBorderRadius,
      borderBottomLeftRadius: buttonBorderRadius,
    },
    redeemCouponButtonStyle: {
      flex: 1,
      borderWidth: buttonBorderWidth,
      borderLeftWidth: 0,
      borderTopLeftRadius: 0,
      borderBottomLeftRadius: 0,
      borderTopRightRadius: buttonBorderRadius,
      borderBottomRightRadius: buttonBorderRadius,
    },
  }
}
