import {
  anyRecord,
  either,
  findUnread,
  flag,
  listOf,
  mapOf,
  number,
  oneOf,
  type Reader,
  recordOf,
  text,
  textOrNumber,
  type ValueOf,
} from './readers'

const service = { services: recordOf({ core: mapOf(text) }) }

/** The settings of each extension in the configuration document. Extensions that aren't listed here only have `services`. */
const extensions = {
  'tarvik.auth': recordOf({
    ...service,
    allScreensProtected: flag,
    navigateToTabBarAfterAuth: flag,
    signupEnabled: flag,
    providers: recordOf({ email: recordOf({ enabled: flag }), facebook: recordOf({ enabled: flag }) }),
    /** With this setting, new customers aren't asked for their country, even if `auth.setup_screen` is on. */
    defaultCountryCode: text,
    /** JSON in the format of the server's settings. Only `auth.setup_screen` is used, and only if the server hasn't sent it. */
    customExtensionSettings: text,
  }),
  'tarvik.facebook': recordOf({ ...service, advertiserIdEnabled: flag, automaticallyLoggedEventsEnabled: flag }),
  'brivola.navigation': recordOf({
    ...service,
    backgroundImage: text,
    backgroundImageEnabledFirstScreen: flag,
    showTitle: flag,
    fitContainer: flag,
  }),
  'brivola.i18n': recordOf({
    ...service,
    disabled: mapOf(flag),
    isMultilanguage: flag,
    channels: mapOf(textOrNumber),
  }),
  'brivola.youtube': recordOf({ ...service, apiKey: text }),
  'brivola.theme': recordOf({ ...service, autoSelectEnabled: flag, lightThemeId: text, darkThemeId: text }),
}
const commonSettings = recordOf(service)

/** Settings in configuration documents that this version of the app doesn't read, but other versions do. */
const readByOtherVersions = [
  'automaticallyLoggedEventsEnabled',
  'apple',
  'twitter',
  'googleSignIn',
  'appId',
  'appName',
  'withNotchBackgroundImage',
  'self',
  'dynamicLinkDomain',
  'dynamicLinks',
  'translations',
  'locale',
  'imageResizingActive',
  'legacyApiEndpoint',
  'apiEndpoint',
  'baseApiEndpoint',
  'excludedFonts',
  'parallaxEffect',
  'itemHeight',
  'extensionTitle',
  'defaultShortcutTitle',
]

/** Returns the names of settings that have a wrong type or are unknown to all versions of the app. */
export const findUnreadSettings = (read: () => unknown) => findUnread(read).filter(name => !readByOtherVersions.includes(name))

export type ExtensionWithSettings = keyof typeof extensions
export type ExtensionSettings = { [Id in ExtensionWithSettings]: ValueOf<(typeof extensions)[Id]> }

export const readExtensionSettings = (id: string, value: unknown): object =>
  (Object.hasOwn(extensions, id) ? (extensions[id as ExtensionWithSettings] as Reader<object>) : commonSettings)(value) ?? {}

// A setting with a value that isn't listed here is ignored, and its default applies.
const side = oneOf('left', 'right')
const size = oneOf('small', 'medium', 'large')
const yesOrNo: Reader<'yes' | 'no'> = value => oneOf('yes', 'no')(value === true ? 'yes' : value === false ? 'no' : value)

/** Reads a web address. Adds "https://" if it is missing, as in "www.dorva.example/menu". */
const address: Reader<string> = value => {
  const given = text(value)?.trim()
  return given && /^([a-z\d-]+\.)+[a-z\d-]+([/?#]|$)/i.test(given) ? `https://${given}` : given
}

const webPage = {
  url: address,
  title: text,
  showNavigationToolbar: flag,
  forwardAuthHeader: flag,
  requireGeolocationPermission: flag,
  headers: anyRecord,
  webViewProps: anyRecord,
  requireAttPermission: flag,
  isLazyLoading: flag,
  requireCameraPermission: flag,
  hideAppNavbar: flag,
  injectUserAccessToken: flag,
  enableDownload: flag,
  enableApplePay: flag,
  disableCache: flag,
  enableBackButtonNavigation: flag,
  customUserAgent: text,
  domBlocklist: text,
  injectedJSBeforeContent: text,
  mainWebsiteUrl: address,
  commonWebViewProps: anyRecord,
}

export const webPageSettings = recordOf(webPage)

/** Settings of a shortcut. They are passed to the screen that the shortcut opens. */
const shortcutSettings = recordOf({
  ...webPage,
  hidden: flag,
  brivolaAuth: recordOf({ protected: flag, userGroups: listOf(recordOf({}, { id: textOrNumber })) }),
  /** JSON that describes the filters of a list. */
  filterDefinition: text,
  favoritesSchemas: either(text, listOf(text)),
  /** The shortcut's icon for each navigation layout, such as the tab bar. */
  navigation: mapOf(recordOf({ normalIconUrl: text })),
  groups: listOf(recordOf({ title: text }, { id: textOrNumber })),
  groupId: textOrNumber,
  configurationKey: text,
  // Settings of the loyalty club's home screen
  activityFeedLocation: oneOf('loyalty', 'account'),
  collectPointsLayout: text,
  profileComponentLayout: text,
  newBountyLayout: yesOrNo,
  newHelpSectionLayout: yesOrNo,
  newAccountLayout: yesOrNo,
  newEditProfileLayout: yesOrNo,
  // Settings of rewards, invitations and forms
  categoryName: text,
  stampPassKey: text,
  enableTitleNavBar: flag,
  showTitle: flag,
  form_id: textOrNumber,
  // Settings of places
  categoryId: textOrNumber,
  featuredCategoryId: textOrNumber,
  showAllCategory: yesOrNo,
  showMapView: yesOrNo,
  enableSearch: yesOrNo,
  enableClustering: yesOrNo,
  enableServerClustering: yesOrNo,
  searchPosition: side,
  pagination: number,
  swiperHeight: number,
  clusterExtent: number,
  placeId: textOrNumber,
  customUserfieldKey: text,
  // Settings of content that clients write
  sortField: text,
  /** News, events and films are sorted in descending order, unless this is "ascending". */
  sortOrder: text,
  parentCategory: recordOf({ id: textOrNumber }),
  visibleCategories: listOf(anyRecord),
  isInAppContentSearchEnabled: flag,
  filterPosition: side,
  bannerKey: text,
  cmsModelKey: text,
  pageId: textOrNumber,
  greeting: textOrNumber,
  enablePageTurnEffect: flag,
  htmlView: text,
  navigationLayoutType: oneOf('iconGrid', 'list'),
  fbPageName: text,
  feedUrl: text,
  sort: text,
})

/** Settings for the look of a folder, which contains other shortcuts. */
const folder = {
  startingScreen: text,
  showIcon: flag,
  showText: flag,
  backgroundImage: text,
  backgroundImagesEnabled: flag,
  textSize: size,
  iconSize: oneOf('small', 'medium', 'large', 'extraLarge', 'xxl', 'xxxl', 'xxxxl'),
  cols: number,
  rows: number,
  scrolling: oneOf('paged', 'continuous'),
  scrollingDirection: oneOf('horizontal', 'vertical'),
  gridAlignment: text,
  listAlignment: text,
  inItemAlignment: oneOf('left', 'center', 'right'),
  marginSize: text,
  itemText: text,
  itemGutter: oneOf('noGutter', 'small', 'medium', 'large'),
  isFullWidth: flag,
  cardHeight: size,
  topOffset: number,
}

/** Settings of a shortcut that only apply to one of the screens it can open. */
const screenSettings = recordOf({
  ...folder,
  listType: oneOf('compact-list', 'medium-list', 'large-list', 'tile-list', 'fixed-grid', 'grid-list'),
  hasFeaturedItem: flag,
  categoryPickerType: oneOf('dropdown', 'horizontalList', 'navBarDropdown'),
  navigationBarStyle: text,
  imageSize: text,
  iconGrid: recordOf(folder),
  list: recordOf(folder),
  shareable: flag,
})

/** Reads a screen's name. An empty name counts as missing, because the navigation can't open a screen without a name. */
const nameOfScreen: Reader<string> = value => text(value) || undefined

const shortcut = recordOf({
  canonicalName: text,
  title: text,
  icon: text,
  action: text,
  screen: text,
  screens: listOf(recordOf({ canonicalType: text, settings: screenSettings }, { canonicalName: nameOfScreen })),
  settings: shortcutSettings,
})

export type ShortcutSettings = ValueOf<typeof shortcutSettings>
export type ScreenSettings = ValueOf<typeof screenSettings>

/** Reads a shortcut, which is an entry of the client's navigation. A missing title becomes an empty string. */
export const readShortcut = (value: unknown) => ({ canonicalName: '', title: '', ...shortcut(value) })
