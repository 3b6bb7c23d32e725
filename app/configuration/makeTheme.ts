import { overlay } from '@app/kit/style/merge'
import { media } from '@app/settings/build/addresses'

/** A client's colours, written "#eeead1" or "rgb(238, 234, 209)". */
export interface Colours {
  text: string
  /** For less important texts, such as explanations and dates. */
  quietText: string
  /** The background of every screen. */
  page: string
  /** The background of bars, cards and fields. */
  surface: string
  line: string
  /**
   * The background of selected elements, such as the current tab. It must differ from `surface`, so that customers see what is
   * selected. `onAccent` is the colour of the elements' text.
   */
  accent: string
  /** For links, icons and thin lines: the hue of `accent`, but readable on `page` and `surface`. */
  accentText: string
  onAccent: string
  /** The background of important buttons. `onButton` is the colour of their text. */
  button: string
  onButton: string
  /** The background of the phone's status bar. The navigation bar's icons get a colour that is readable on it. */
  statusBar: string
  error: string
  /** The background of error messages. */
  errorSurface: string
  like: string
}

interface Look {
  /** The theme's internal name. A client's first theme keeps the default name. */
  name?: string
  /** The name that customers see when they choose a theme, in all languages. */
  title?: string
  colours: Colours
  /** A font family from the client's folder `fonts/`. */
  font?: string
  /** The font family for the navigation bar and the customer's points. By default, this is `font`. */
  barFont?: string
  /**
   * Overrides individual variables that are otherwise derived from the colours. Some have no effect, such as `shareButtonColor`.
   */
  variables?: Some<Variables>
}

type Some<T> = T extends object ? { [Key in keyof T]?: Some<T[Key]> } : T
type Variables = ReturnType<typeof variablesOf>

/** Returns the brightness that people perceive, from 0 to 255. */
function brightness(colour: string): number {
  const parts = colour.startsWith('#')
    ? colour.match(/[\da-f]{2}/gi)?.map(part => Number.parseInt(part, 16))
    : colour.match(/\d+/g)?.map(Number)
  const [red = 0, green = 0, blue = 0] = parts ?? []
  return 0.299 * red + 0.587 * green + 0.114 * blue
}

/** Returns whether white text is easier to read on the colour than black text. */
export const isDark = (colour: string) => brightness(colour) < 128

/** Returns a colour for text and icons: the given one if it contrasts enough with the background, or else white or black. */
const readableOn = (background: string, colour: string) =>
  Math.abs(brightness(background) - brightness(colour)) > 80 ? colour : isDark(background) ? white : 'rgb(0, 0, 0)'

const white = 'rgb(255, 255, 255)'

/** Derives all variables of the style sheet from a client's few colours. */
function variablesOf({ colours, font: family = 'OpenSans', barFont = family }: Look, textScale: number) {
  const {
    text,
    quietText,
    page,
    surface,
    line,
    accent,
    accentText,
    onAccent,
    button,
    onButton,
    statusBar,
    error,
    errorSurface,
    like,
  } = colours
  const isNight = isDark(page)
  const barIcons = readableOn(statusBar, accentText)
  const barTitle = readableOn(surface, text)
  const statusBarStyle = { dropdownValue: isDark(statusBar) ? 'light' : 'dark' }

  const font = (color: string, fontSize: number, fontWeight = 'normal', fontFamily = family) => ({
    color,
    fontSize: fontSize * textScale,
    fontStyle: 'normal',
    fontFamily,
    fontWeight,
  })

  const fonts = {
    navBarText: font(barTitle, 15, 'normal', barFont),
    text: font(text, TEXT_SIZE),
    links: font(accentText, 15),
    title: font(text, 18, 'bold'),
    caption: font(accentText, 14),
    heading: font(text, 30, 'bold'),
    subtitle: font(text, 15, 'bold'),
    errorText: font(error, 12),
    pointsText: font(text, 18, 'bold', barFont),
    tabBarText: { color: text, fontSize: 10, fontStyle: 'normal', fontWeight: 'normal' },
    highlightText: font(text, 15, 'bold', barFont),
    drawerItemText: font(text, 15),
    onboardingText: font(text, 16),
    tabbarItemText: font(text, 10),
    onboardingTitle: font(text, 26, 'bold'),
    cardSectionTitle: font(text, 18, 'bold'),
    cardSectionAction: font(accentText, 14, 'bold'),
    primaryButtonText: font(onButton, 14, 'bold'),
    onboardingBackText: font(quietText, 14),
    onboardingSubtitle: font(text, 18),
    filterFieldFontStyle: font(text, 14),
    filterLabelFontStyle: font(quietText, 13),
    onboardingButtonText: font(onButton, 15, 'bold'),
    cardSectionDescription: font(quietText, 14),
    navigationListItemText: font(white, 16, 'bold'),
    vrelProfilePointsAndAwardsText: font(text, 14),
    vrelProfilePointsAndAwardsNumbers: font(text, 24, 'bold'),
  }

  const general = {
    infoColor: '#0284C7',
    lineColor: line,
    errorColor: error,
    // On a dark page, shadows are invisible, so cards and messages have a different colour from the page.
    paperColor: isNight ? surface : page,
    // Also the colour of the unfilled part of progress bars.
    shadowColor: isNight ? 'rgba(255, 255, 255, 0.2)' : 'rgba(0, 0, 0, 0.12)',
    successColor: '#6FC46A',
    warningColor: '#F6B102',
    featuredColor: accentText,
    indicatorColor: accentText,
    modalTextColor: text,
    statusBarColor: statusBar,
    backgroundColor: page,
    pointsIconColor: accentText,
    searchTextColor: text,
    subNavItemColor: text,
    tagOverlayColor: 'rgba(0, 0, 0, 0.6)',
    artistTitleColor: text,
    mainNavItemColor: quietText,
    messageLinkColor: accentText,
    messageTextColor: text,
    navBarBackground: surface,
    navBarIconsColor: barIcons,
    shareButtonColor: accentText,
    streamTitleColor: text,
    imageOverlayColor: 'rgba(0, 0, 0, 0.4)',
    mainNavBackground: surface,
    navBarBorderColor: accent,
    playbackIconColor: text,
    filterDividerColor: line,
    mainNavBorderColor: line,
    onboardingDotColor: line,
    screenOverlayColor: 'rgba(0, 0, 0, 0.5)',
    songNameTitleColor: text,
    likeButtonFillColor: like,
    modalHighlightColor: accentText,
    tagOverlayTextColor: white,
    mainNavItemIconColor: '',
    mainNavItemTextColor: '',
    modalBackgroundColor: surface,
    subNavItemBackground: surface,
    imageOverlayTextColor: white,
    mainNavItemBackground: surface,
    pointsBackgroundColor: button,
    screenBackgroundColor: page,
    subNavListBorderColor: line,
    cardSectionBorderColor: line,
    messageBackgroundColor: surface,
    notificationTitleColor: text,
    gridItemBackgroundColor: surface,
    chatInputBackgroundColor: surface,
    completeProgressBarColor: accentText,
    eventGridBackgroundColor: surface,
    featuredNavBarIconsColor: onAccent,
    featuredNavBarTitleColor: onAccent,
    mainNavSelectedItemColor: onAccent,
    notificationMessageColor: quietText,
    onboardingActiveDotColor: accentText,
    onboardingTitleTextColor: text,
    primaryButtonBorderColor: button,
    searchBoxBackgroundColor: surface,
    secondaryButtonTextColor: text,
    categoryDropdownTextColor: text,
    chatWindowBackgroundColor: page,
    errorModalBackgroundColor: errorSurface,
    itemButtonActiveFillColor: accent,
    itemButtonActiveTextColor: onAccent,
    onboardingBackgroundColor: page,
    playbackButtonBorderColor: line,
    cardSectionBackgroundColor: surface,
    incompleteProgressBarColor: button,
    itemButtonNeutralFillColor: surface,
    notificationTimestampColor: quietText,
    searchInputBackgroundColor: surface,
    secondaryButtonBorderColor: text,
    highlightRowBackgroundColor: page,
    playbackAnimatedCircleColor: accentText,
    halfcompleteProgressBarColor: line,
    itemButtonNeutralBorderColor: line,
    mainNavSelectedItemIconColor: '',
    mainNavSelectedItemTextColor: '',
    primaryButtonBackgroundColor: button,
    sectionHeaderBackgroundColor: page,
    mainNavSelectedItemBackground: accent,
    fullfilledRequirementIconColor: accentText,
    mainNavSelectedItemBorderColor: accent,
    newsGrid122ItemBackgroundColor: surface,
    onboardingDescriptionTextColor: text,
    secondaryButtonBackgroundColor: surface,
    artworkCircularImageBorderColor: accentText,
    categoryDropdownBackgroundColor: surface,
    messageSecondaryBackgroundColor: page,
    // In capitals, "#FFFFFF" would mean that the client hasn't chosen a colour.
    onboardingButtonBackgroundColor: button.toLowerCase(),
    challengeListItemBackgroundColor: surface,
    regScreenProgressBackgroundColor: line,
    notFullfilledRequirementIconColor: quietText,
    regScreenContainerBackgroundColor: surface,
  }

  const tarvik = {
    'core-ui': {
      surface,
      chipColor: 'rgb(0, 0, 0)',
      elevation: 5,
      roundness: 8,
      chipText: font('#FFFFFF', 13, '300'),
      cardTitle: font(text, 18, '600'),
      cardSubTitle: font(quietText, 14, '400'),
    },
  }

  const brivola = {
    auth: {
      inputText: font(text, 15),
      buttonText: font(onButton, 14, 'bold'),
      separatorText: font(quietText, 13),
      inputLabelText: font(quietText, 12),
      inputBorderColor: line,
      buttonBorderColor: button,
      separatorLineColor: line,
      createNewAccountText: font(text, 14),
      inputBackgroundColor: 'transparent',
      buttonBackgroundColor: button,
      showPasswordButtonColor: accentText,
      loginAndRegisterScreenBackgroundColor: page,
    },
    places: { gridItemBackgroundColor: surface },
    social: { likeButtonFillColor: like },
    layouts: { grid122ItemBackgroundColor: surface },
    loyalty: { horseshoeColor: accentText },
    navigation: {
      navBarText: font(barTitle, 15, 'normal', 'System Font'),
      drawerItemText: font(text, 15),
      // With this size, the longest titles just fit on a screen 320 px wide. So they don't grow with other texts.
      tabbarItemText: { ...font(text, 0), fontSize: 9.6 },
      statusBarColor: statusBar,
      statusBarStyle,
      subNavItemColor: text,
      navBarBackground: surface,
      navBarIconsColor: barIcons,
      mainNavBackground: surface,
      navBarBorderColor: accent,
      mainNavBorderColor: line,
      mainNavItemIconColor: quietText,
      mainNavItemTextColor: quietText,
      subNavItemBackground: surface,
      mainNavItemBackground: surface,
      subNavListBorderColor: line,
      gridItemVerticalGutter: 24,
      featuredNavBarIconsColor: onAccent,
      featuredNavBarTitleColor: onAccent,
      gridItemHorizontalGutter: 17,
      mainNavSelectedItemIconColor: onAccent,
      mainNavSelectedItemTextColor: onAccent,
      mainNavSelectedItemBackground: accent,
      mainNavSelectedItemBorderColor: accent,
    },
    'user-profile': {
      profileInputText: font(text, 15),
      profileInputLabelText: font(quietText, 12),
      profileInputBorderColor: line,
      profileInputBackgroundColor: surface,
      profileScreenBackgroundColor: page,
      profileSubmitButtonTextColor: onButton,
      profileSubmitButtonBorderColor: button,
      profileSubmitButtonBackgroundColor: button,
    },
    // By default, the screen for choosing a theme uses the colour of button labels, which may be unreadable outside buttons.
    ...(onButton !== text && { theme: { primaryButtonText: { color: text } } }),
    'notification-center': {
      notificationTitleColor: text,
      notificationMessageColor: quietText,
      notificationTimestampColor: quietText,
    },
  }

  return {
    ...fonts,
    ...general,
    ...measures,
    enableTabBarText: false,
    enableNavigationListItemText: false,
    statusBarStyle,
    tarvik,
    brivola,
  }
}

const measures = {
  buttonBaseWidth: 100,
  buttonBaseHeight: 55,
  cardSectionHeight: 175,
  pointsBorderRadius: 1,
  buttonBaseBorderWidth: 1,
  buttonBaseBorderRadius: 5,
  cardSectionBorderWidth: 3,
  onboardingButtonHeight: 50,
  cardSectionBorderRadius: 5,
}

// biome-ignore format: names of files, a row for each letter or two
const icons = [
  'about', 'activity', 'add-event', 'add-friend', 'add-to-cart', 'add-to-favorites-full', 'add-to-favorites', 'address-full', 'address',
  'back', 'bell', 'books', 'call', 'cart', 'close', 'comment-full', 'comment', 'deals', 'down-arrow', 'drop-down', 'edit', 'email',
  'error', 'events', 'exit-to-app', 'facebook', 'feed-wall', 'folder', 'friends', 'gift', 'home', 'left-arrow', 'like', 'linkedin',
  'loyalty-card', 'members', 'missing-icon', 'more-horiz', 'music-video', 'news', 'page', 'pause', 'photo', 'play', 'podcasts',
  'profile', 'radio', 'refresh', 'restaurant_2', 'restaurant-menu', 'restaurant', 'right-arrow', 'rss-feed', 'search', 'settings',
  'share-android', 'share', 'sidebar', 'tag-products', 'take-a-photo', 'twitter', 'unfriend', 'up-arrow', 'web',
]

const type = 'brivola.core.themes'
/** The name of the function that creates the styles from the variables. All themes use the same one. */
const styleFunction = 'tarvik.vethora.vethora'

const TEXT_SIZE = 15

/** Makes one of the client's themes. The colour of its page decides whether it counts as light or dark. */
export function makeTheme({ name = 'vethora', title = 'Vethora', ...look }: Look) {
  // If a client changes the size of normal text, other texts grow or shrink with it.
  const textScale = (look.variables?.text?.fontSize ?? TEXT_SIZE) / TEXT_SIZE
  return {
    type,
    id: `tarvik.vethora.${name}`,
    attributes: {
      canonicalName: styleFunction,
      name,
      title,
      description: '',
      icons: `${media}/icons/`,
      iconsIncluded: icons.map(icon => `${icon}.png`),
      variables: 'tarvik.vethora.VethoraVariables',
      settings: { variables: overlay(variablesOf(look, textScale), look.variables ?? {}) as Variables },
    },
  }
}
