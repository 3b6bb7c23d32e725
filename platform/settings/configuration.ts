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

/** Extension settings from the configuration document. Extensions that aren't listed here only have `services`. */
const extensions = {
  'tarvik.auth': recordOf({
    ...service,
    allScreensProtected: flag,
    navigateToTabBarAfterAuth: flag,
    signupEnabled: flag,
    providers: recordOf({ email: recordOf({ enabled: flag }), facebook: recordOf({ enabled: flag }) }),
    defaultCountryCode: text,
    /** JSON in the format of the server's settings. Used until those are loaded. */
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
const others = recordOf(service)

/** Configuration documents contain these settings for other versions of the app. This version doesn't read them. */
const carried = [
  // Extensions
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
  // Shortcuts and screens
  'parallaxEffect',
  'itemHeight',
  'extensionTitle',
  'defaultShortcutTitle',
]

/** Returns the names of settings in a configuration document that the app doesn't read. */
export const findUnreadSettings = (read: () => unknown) => findUnread(read).filter(name => !carried.includes(name))

export type ExtensionWithSettings = keyof typeof extensions
export type ExtensionSettings = { [Id in ExtensionWithSettings]: ValueOf<(typeof extensions)[Id]> }

export const readExtensionSettings = (id: string, value: unknown): object =>
  (Object.hasOwn(extensions, id) ? (extensions[id as ExtensionWithSettings] as Reader<object>) : others)(value) ?? {}

// An unknown choice is ignored, so that the default applies.
const side = oneOf('left', 'right')
const size = oneOf('small', 'medium', 'large')
const yesOrNo: Reader<'yes' | 'no'> = value => oneOf('yes', 'no')(value === true ? 'yes' : value === false ? 'no' : value)

/** Adds "https://" if it is missing, as in "www.dorva.example/menu". */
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

/** Settings that a shortcut passes to the screen it opens. */
const shortcutSettings = recordOf({
  ...webPage,
  hidden: flag,
  brivolaAuth: recordOf({ protected: flag, userGroups: listOf(recordOf({}, { id: textOrNumber })) }),
  /** JSON: see the filter panel. */
  filterDefinition: text,
  favoritesSchemas: either(text, listOf(text)),
  /** By the name of the folder layout that shows the shortcut. */
  navigation: mapOf(recordOf({ normalIconUrl: text })),
  groups: listOf(recordOf({ title: text }, { id: textOrNumber })),
  groupId: textOrNumber,
  configurationKey: text,
  // Home screen of the loyalty club
  activityFeedLocation: oneOf('loyalty', 'account'),
  collectPointsLayout: text,
  profileComponentLayout: text,
  newBountyLayout: yesOrNo,
  newHelpSectionLayout: yesOrNo,
  newAccountLayout: yesOrNo,
  newEditProfileLayout: yesOrNo,
  // Rewards, invitations, forms
  categoryName: text,
  stampPassKey: text,
  enableTitleNavBar: flag,
  showTitle: flag,
  form_id: textOrNumber,
  // Places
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
  // Content
  sortField: text,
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

/** The look of a folder of shortcuts. */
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

/** Settings that a shortcut passes to one of its screens. */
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

/** The navigation can't handle screens without a name. */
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

/** Reads an entry of the client's navigation. A missing title becomes an empty one. */
export const readShortcut = (value: unknown) => ({ canonicalName: '', title: '', ...shortcut(value) })
