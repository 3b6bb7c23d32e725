import { api, media } from './addresses'

interface ShortcutSource {
  id: string
  canonicalName: string
  title: string
  icon: string
  /** The screen that the kind of shortcut asks for, where another one is shown. */
  type?: string
  screen: string
  settings?: object
  screenSettings?: object
  children?: string[]
}

const icon = (name: string) => `${media}/icons/${name}.png`

const webPage = (url: string, picture: string) => ({
  url,
  navigation: { cardList: { normalIconUrl: `${media}/${picture}` } },
  extensionTitle: 'Web View',
  defaultShortcutTitle: 'In-app',
  showNavigationToolbar: true,
  enableBackButtonNavigation: true,
})

const webPageScreen = {
  domBlocklist: '',
  mainWebsiteUrl: '',
  hideAppNavbar: false,
  enableApplePay: false,
  injectUserAccessToken: false,
  enableBackButtonNavigation: false,
}

const loyaltyTab: ShortcutSource = {
  id: 'ac79deb2fd69e75ee1fe001c',
  canonicalName: 'tarvik.loyalty.openLoyaltyTab',
  title: 'Treueclub',
  icon: icon('loyalty-card'),
  screen: 'tarvik.loyalty.LoyaltyScreen',
  settings: {
    newBountyLayout: 'no',
    newAccountLayout: 'no',
    collectPointsLayout: 'button',
    activityFeedLocation: 'loyalty',
    newEditProfileLayout: 'no',
    newHelpSectionLayout: 'yes',
    profileComponentLayout: 'big',
  },
}

const root: ShortcutSource = {
  id: 'a3fbbd097d50760876643ecc',
  canonicalName: 'brivola.navigation.icons',
  title: 'Main navigation',
  icon: '',
  screen: 'brivola.navigation.TabBar',
  settings: { brivolaAuth: { protected: false } },
  screenSettings: {
    itemText: 'noText',
    showIcon: true,
    showText: true,
    textSize: 'small',
    cardHeight: 'medium',
    itemGutter: 'noGutter',
    isFullWidth: true,
    parallaxEffect: 'onScroll',
    startingScreen: null,
    backgroundImage: `${media}/background.jpg`,
    backgroundImagesEnabled: true,
  },
  children: [
    'ac79deb2fd69e75ee1fe001c',
    'aa2acbad6624e72b1b37207e',
    'ac407e3625ea447d2412238d',
    'a67210557eccad22c46cf5ee',
    'a588f1c368544ffebb89febd',
  ],
}

const facebook: ShortcutSource = {
  id: 'a7b1156cc9f7849e7f518dce',
  canonicalName: 'brivola.web-view.web-view',
  title: 'Facebook',
  icon: icon('facebook'),
  type: 'brivola.web-view.WebViewScreen',
  screen: 'tarvik.web-view.WebViewScreen',
  settings: webPage(`${api}/pages/facebook.html`, 'banner-1.jpg'),
  screenSettings: webPageScreen,
}

const instagram: ShortcutSource = {
  ...facebook,
  id: 'a99052eb5c33f449986f17d9',
  title: 'Instagram',
  icon: icon('photo'),
  settings: webPage(`${api}/pages/instagram.html`, 'banner-2.jpg'),
}

const socialMedia: ShortcutSource = {
  id: 'aa2acbad6624e72b1b37207e',
  canonicalName: 'brivola.sub-navigation.icons',
  title: 'Social Media',
  icon: icon('friends'),
  type: 'brivola.sub-navigation.IconGrid',
  screen: 'brivola.sub-navigation.List',
  screenSettings: {
    cols: 3,
    rows: 3,
    iconSize: 'small',
    itemText: 'noText',
    showIcon: true,
    showText: true,
    scrolling: 'paged',
    topOffset: 120,
    cardHeight: 'small',
    itemGutter: 'noGutter',
    itemHeight: 48,
    isFullWidth: true,
    gridAlignment: 'bottomCenter',
    listAlignment: 'bottom',
    parallaxEffect: 'onScroll',
    backgroundImage: `${media}/welcome-1.jpg`,
    inItemAlignment: 'left',
    backgroundImagesEnabled: true,
  },
  children: ['a7b1156cc9f7849e7f518dce', 'a99052eb5c33f449986f17d9'],
}

const messages: ShortcutSource = {
  id: 'a67210557eccad22c46cf5ee',
  canonicalName: 'tarvik.messaging-center.MessageList',
  title: 'Nachrichten',
  icon: icon('bell'),
  screen: 'tarvik.messaging-center.MessageList',
}

const menu: ShortcutSource = {
  id: 'ac407e3625ea447d2412238d',
  canonicalName: 'tarvik.page.openPage',
  title: 'Speisekarte',
  icon: icon('restaurant-menu'),
  screen: 'tarvik.page.ClearNavbarLargePageScreen',
  settings: { greeting: '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c01', enablePageTurnEffect: false },
  screenSettings: {
    list: {
      showIcon: false,
      showText: true,
      topOffset: 0,
      itemHeight: 48,
      listAlignment: 'top',
      parallaxEffect: 'onScroll',
      backgroundImage: '',
      inItemAlignment: 'left',
    },
    iconGrid: {
      cols: 3,
      rows: 3,
      iconSize: 'medium',
      showIcon: true,
      showText: true,
      scrolling: 'continuous',
      marginSize: 'comfortable',
      gridAlignment: 'bottomCenter',
      parallaxEffect: 'onDeviceOrientation',
      backgroundImage: '',
    },
    imageSize: 'large-portrait',
    navigationBarStyle: 'clear',
  },
}

const contact: ShortcutSource = {
  id: 'a588f1c368544ffebb89febd',
  canonicalName: 'tarvik.locations.PlaceDetailScreen',
  title: 'Kontakt',
  icon: icon('address'),
  screen: 'tarvik.locations.PlaceDetails',
  settings: { placeId: '1', customUserfieldKey: '' },
}

export const rootId = root.id

/** A shortcut as the document holds it, with one screen. */
const toShortcutResource = ({
  id,
  canonicalName,
  title,
  icon,
  type,
  screen,
  settings,
  screenSettings,
  children,
}: ShortcutSource) => ({
  type: 'brivola.core.shortcuts',
  id,
  attributes: {
    canonicalName,
    title,
    icon,
    action: null,
    screen: type ?? screen,
    screens: [{ canonicalType: type ?? screen, canonicalName: screen, settings: screenSettings ?? {} }],
    settings: settings ?? {},
  },
  relationships: { children: { data: (children ?? []).map(child => ({ type: 'brivola.core.shortcuts', id: child })) } },
})

/** The five tabs, their root and the two pages of the folder. */
export const shortcuts = [loyaltyTab, root, facebook, instagram, socialMedia, messages, menu, contact].map(toShortcutResource)
