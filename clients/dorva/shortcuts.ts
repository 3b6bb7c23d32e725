import { api, media } from '@app/shell/configuration/addresses'
import type { ShortcutSource } from '@app/shell/configuration/shortcuts'

const picture = (name: string) => {
  const look = { normalIconUrl: `${media}/${name}.jpg` }
  return { navigation: { cardList: look, tileGrid: look } }
}

const folderLook = {
  showIcon: true,
  showText: true,
  iconSize: 'small',
  textSize: 'small',
  inItemAlignment: 'left',
  backgroundImagesEnabled: true,
}
const cards = {
  ...folderLook,
  itemText: 'bottomLeft',
  textSize: 'medium',
  itemGutter: 'medium',
  cardHeight: 'small',
  isFullWidth: false,
}

const newest = { sortField: 'timeUpdated', sortOrder: 'descending' }

/** Further screens of the loyalty club, which the home screen links to. */
const club: Record<string, ShortcutSource> = {
  rewards: { title: 'Alle Prämien', icon: 'gift', screen: 'tarvik.loyalty.BountyListScreen' },
  contests: { title: 'Gewinnspiele', icon: 'deals', screen: 'tarvik.loyalty.ContestListScreen' },
  coffeePass: {
    title: 'Kaffeepass',
    icon: 'loyalty-card',
    screen: 'tarvik.loyalty.StampPassDetailsScreen',
    settings: { stampPassKey: 'coffee-pass' },
  },
  codes: { title: 'Gutscheincodes', icon: 'tag-products', screen: 'tarvik.loyalty.PromoCodeListScreen' },
  sendPoints: { title: '{{pointNamePlural}} verschenken', icon: 'gift', screen: 'tarvik.loyalty.SendPointsScreen' },
}

const discoveries: Record<string, ShortcutSource> = {
  menu: {
    title: 'Speisekarte',
    icon: 'restaurant-menu',
    screen: 'tarvik.page.ClearNavbarLargePageScreen',
    settings: { greeting: '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c01', ...picture('breakfast') },
    screenSettings: { imageSize: 'large-portrait', navigationBarStyle: 'clear' },
  },
  news: {
    title: 'Neuigkeiten',
    icon: 'news',
    screen: 'tarvik.news.GridArticlesScreen',
    settings: { parentCategory: { id: 'news' }, ...newest, ...picture('shop-2') },
    screenSettings: { hasFeaturedItem: true },
  },
  events: {
    title: 'Termine',
    icon: 'events',
    screen: 'tarvik.events.GridEventsScreen',
    settings: { parentCategory: { id: 'events' }, sortField: 'startTime', sortOrder: 'ascending', ...picture('melange') },
    screenSettings: { hasFeaturedItem: true },
    instead: [
      {
        canonicalType: 'tarvik.events.EventDetailsScreen',
        canonicalName: 'tarvik.events.ClearNavbarMediumEventDetailsScreen',
        settings: { navigationBarStyle: 'clear' },
      },
    ],
  },
  beans: {
    title: 'Unsere Bohnen',
    icon: 'tag-products',
    screen: 'tarvik.cms.GenericListScreen',
    settings: { cmsModelKey: 'products', ...picture('beans') },
  },
  roast: {
    title: 'Unsere Röstung',
    icon: 'page',
    screen: 'brivola.page.PageScreen',
    settings: { parentCategory: { id: 'page' }, ...picture('roaster') },
  },
  films: {
    title: 'Filme',
    icon: 'play',
    screen: 'brivola.sub-navigation.List',
    settings: picture('latte-art'),
    screenSettings: folderLook,
    children: ['ourFilms', 'keptFilms', 'baristaTips', 'youtube', 'vimeo'],
  },
}

const films: Record<string, ShortcutSource> = {
  ourFilms: {
    title: 'Aus unserer Küche',
    icon: 'play',
    screen: 'brivola.video.VideosList',
    settings: { parentCategory: { id: 'videos' }, favoritesSchemas: 'brivola.video.Videos' },
  },
  keptFilms: {
    title: 'Gemerkte Filme',
    icon: 'bookmark',
    screen: 'brivola.video.MyVideosList',
    settings: { favoritesSchemas: 'brivola.video.Videos' },
  },
  baristaTips: {
    title: 'Tipps vom Barista',
    icon: 'rss-feed',
    screen: 'brivola.rss-videos.VideosList',
    settings: { feedUrl: 'https://dorva.example/videos.rss' },
  },
  youtube: {
    title: 'YouTube',
    icon: 'play',
    screen: 'brivola.youtube.YoutubeVideosScreen',
    settings: { feedUrl: 'https://www.youtube.com/playlist?list=PLdorva' },
  },
  vimeo: {
    title: 'Vimeo',
    icon: 'play',
    screen: 'brivola.vimeo.VimeoList',
    settings: { feedUrl: 'https://vimeo.com/dorva' },
  },
}

const [you, dorva, app] = ['you', 'dorva', 'app'].map(groupId => ({ groupId }))

/** Entries that customers need only occasionally, in groups. */
const more: Record<string, ShortcutSource> = {
  account: {
    title: 'Mein Konto',
    icon: 'profile',
    screen: 'tarvik.loyalty.GenericScreen',
    settings: { ...you, configurationKey: 'account_screen' },
  },
  receipts: { title: 'Meine Belege', icon: 'page', screen: 'tarvik.invoice.ReceiptArchiveListScreen', settings: you },
  feedback: {
    title: 'Sag uns deine Meinung',
    icon: 'edit',
    screen: 'tarvik.form-builder.FormScreen',
    settings: { ...you, form_id: 7 },
  },
  about: {
    title: 'Über uns',
    icon: 'about',
    screen: 'brivola.about.AboutScreen',
    settings: { ...dorva, parentCategory: { id: 'about' } },
  },
  contact: {
    title: 'Stammhaus',
    icon: 'address',
    screen: 'tarvik.locations.PlaceDetails',
    settings: { ...dorva, placeId: '1' },
  },
  facebook: {
    title: 'Facebook',
    icon: 'facebook',
    screen: 'tarvik.fbnewsfeed.Newsfeed',
    settings: { ...dorva, fbPageName: 'dorva.kaffee' },
  },
  instagram: {
    title: 'Instagram',
    icon: 'photo',
    screen: 'tarvik.web-view.WebViewScreen',
    settings: { ...dorva, url: `${api}/pages/instagram.html`, showNavigationToolbar: true },
  },
  languages: { title: 'Sprache', icon: 'web', screen: 'tarvik.auth.SelectLanguageScreen', settings: app },
  design: { title: 'Design', icon: 'settings', screen: 'brivola.theme.ThemePickerScreen', settings: app },
  licences: { title: 'Lizenzen', icon: 'page', screen: 'tarvik.license.LicenseScreen', settings: app },
}

const tabs: Record<string, ShortcutSource> = {
  club: {
    title: 'Treueclub',
    icon: 'loyalty-card',
    screen: 'tarvik.loyalty.GenericScreen',
    settings: { configurationKey: 'home' },
    children: Object.keys(club),
  },
  places: {
    title: 'Filialen',
    icon: 'address',
    screen: 'tarvik.locations.PlacesListScreen',
    settings: { categoryId: 10, enableSearch: 'yes', searchPosition: 'left', favoritesSchemas: 'tarvik.locations.places' },
  },
  discover: {
    title: 'Entdecken',
    icon: 'restaurant-menu',
    screen: 'brivola.sub-navigation.CardList',
    screenSettings: cards,
    children: Object.keys(discoveries),
  },
  messages: { title: 'Nachrichten', icon: 'bell', screen: 'tarvik.messaging-center.MessageList' },
  more: {
    title: 'Mehr',
    icon: 'more-horiz',
    screen: 'brivola.sub-navigation.GroupedList',
    // The titles are in the client's texts.
    settings: { groups: ['you', 'dorva', 'app'].map(id => ({ id, title: `i18n:${id}` })) },
    screenSettings: folderLook,
    children: Object.keys(more),
  },
}

const root: ShortcutSource = {
  title: 'Main navigation',
  icon: 'home',
  screen: 'brivola.navigation.TabBar',
  settings: { brivolaAuth: { protected: false } },
  screenSettings: { showIcon: true, showText: true, textSize: 'small', startingScreen: null },
  children: Object.keys(tabs),
}

/** The tabs, and all screens that the club, folders and home screen link to. English titles are in `texts/en.ts`. */
export const shortcuts = { navigation: root, ...tabs, ...club, ...discoveries, ...films, ...more }
