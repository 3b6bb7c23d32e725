import { api, media } from '@app/settings/build/addresses'
import type { ScreenId } from 'brivola.navigation/app/routing/routeParams'
import { shortcut } from './build'

let count = 0
const nextId = () => `c${'0'.repeat(20)}${String(++count).padStart(3, '0')}`

/** Creates a shortcut with the next id. Add new ones below the others, so that existing ids stay the same. */
const entry = <const Id extends string>(
  title: string,
  screen: ScreenId<Id>,
  settings = {},
  more: Parameters<typeof shortcut>[3] = {},
) => shortcut(nextId(), title, screen, { settings, ...more })

const loyalty = (title: string, screen: string, settings = {}, icon = 'gift') =>
  entry(title, `tarvik.loyalty.${screen}`, settings, { icon })

/** Creates a JSON setting in both languages. */
const json = (make: (text: (de: string, en: string) => string) => object) => ({
  de: JSON.stringify(make(de => de)),
  en: JSON.stringify(make((_, en) => en)),
})

const everyFilter = json(text => ({
  settings: { isCollapsible: true, autoChangeTrigger: true },
  filters: [
    {
      attribute: 'bounty.category',
      type: 'multi-select',
      label: text('Kategorie', 'Category'),
      name: 'category',
      options: [
        { value: 'Featured', name: text('Empfohlen', 'Featured') },
        { value: 'Kaffee', name: text('Kaffee', 'Coffee') },
        { value: 'Erlebnis', name: text('Erlebnis', 'Experience') },
      ],
    },
    {
      attribute: 'bounty.is_redeemable',
      type: 'boolean',
      label: text('Jetzt einlösbar', 'Redeemable now'),
      name: text('Nur einlösbare', 'Redeemable only'),
    },
    { attribute: 'bounty.name', type: 'text', label: text('Suche', 'Search'), name: 'name' },
    { attribute: 'bounty.needed_points', type: 'range', label: text('Sterne', 'Stars'), name: 'points' },
    {
      attribute: 'bounty.shop',
      type: 'radio',
      label: text('Filiale', 'Café'),
      name: 'shop',
      options: [
        { value: 1, name: 'Dorva Mitte' },
        { value: 2, name: 'Dorva Ring' },
      ],
    },
  ],
}))

const club = [
  loyalty('Treueclub', 'LoyaltyScreen'),
  loyalty('Prämien', 'BountyListScreen', { filterDefinition: everyFilter }),
  loyalty('Gewinnspiele', 'ContestListScreen'),
  loyalty('Kaffeepass', 'StampPassDetailsScreen', { stampPassKey: 'coffee-pass' }),
  loyalty('Freunde einladen', 'FriendInviteScreen'),
  loyalty('Sterne senden', 'SendPointsScreen'),
  loyalty('Verlauf', 'ActivityFeedScreen'),
  loyalty('Codes', 'PromoCodeListScreen'),
  loyalty('Instagram', 'InstagramPostingScreen'),
  loyalty('Alle Bausteine', 'GenericScreen', { configurationKey: 'sample-tree' }),
  loyalty('Liste', 'GenericListScreen', { configurationKey: 'sample-list' }),
  loyalty('Reiter', 'GenericTabScreen', { configurationKey: 'sample-tabs' }),
]
// Makes the last two entries children of the configured home screen, so that it has a menu, too.
const [home, ...further] = club.slice(-3)
home!.relationships = { children: { data: further.map(({ type, id }) => ({ type, id })) } }

const receipts = [
  entry('Rechnung einreichen', 'tarvik.invoice.InvoiceStartScreen', {}, { icon: 'take-a-photo' }),
  entry('Belegarchiv', 'tarvik.invoice.ReceiptArchiveListScreen', {}, { icon: 'folder' }),
  entry('Feedback', 'tarvik.form-builder.FormScreen', { form_id: 7 }, { icon: 'edit' }),
  entry('Fundbüro', 'tarvik.form-builder.FormScreen', { form_id: 8 }, { icon: 'edit' }),
]

const place = (title: string, screen: string, settings: object) =>
  entry(title, `tarvik.locations.${screen}`, settings, { icon: 'address' })

const places = [
  place('Filialen', 'PlacesListScreen', {
    groupId: 'lists',
    categoryId: 10,
    enableSearch: 'yes',
    searchPosition: 'right',
    favoritesSchemas: 'tarvik.locations.places',
  }),
  place('Filialen mit Karte', 'MaterialPlacesListScreen', {
    groupId: 'lists',
    categoryId: 10,
    enableSearch: 'yes',
    enableClustering: 'yes',
    enableServerClustering: 'yes',
  }),
  place('Filialen mit Symbolen', 'PlacesListWithIcons', { groupId: 'lists', categoryId: 10 }),
  place('Dorva Mitte', 'PlaceDetails', { groupId: 'single', placeId: '1' }),
]

const listed = (parent: string, more = {}) => ({
  parentCategory: { id: parent },
  sortField: 'startTime',
  sortOrder: 'ascending',
  ...more,
})

const newest = { sortField: 'timeUpdated', sortOrder: 'descending' }

const byTopic = json(text => ({
  filters: [
    {
      attribute: 'topic',
      type: 'multi-select',
      label: text('Was dich interessiert', 'What interests you'),
      options: [
        { value: 'tasting', name: text('Verkostungen', 'Tastings') },
        { value: 'course', name: text('Kurse', 'Courses') },
        { value: 'evening', name: text('Abende', 'Evenings') },
      ],
    },
  ],
}))

const behind = (canonicalType: string, canonicalName: string, navigationBarStyle: string) => ({
  canonicalType,
  canonicalName,
  settings: { navigationBarStyle },
})

const contents = [
  entry('Termine', 'tarvik.events.GridEventsScreen', listed('events', { bannerKey: 'home', filterDefinition: byTopic }), {
    icon: 'events',
    screenSettings: { hasFeaturedItem: true },
    instead: [behind('tarvik.events.EventDetailsScreen', 'tarvik.events.ClearNavbarMediumEventDetailsScreen', 'clear')],
  }),
  entry('Termine, eine Kategorie', 'tarvik.events.MediumListEventsScreen', listed('events-single'), {
    icon: 'events',
    screenSettings: { listType: 'medium-list' },
  }),
  entry('Neuigkeiten', 'tarvik.news.GridArticlesScreen', listed('news', newest), {
    icon: 'news',
    screenSettings: { hasFeaturedItem: true },
    instead: [behind('tarvik.news.ArticleDetailsScreen', 'tarvik.news.SolidNavbarMediumArticleDetailsScreen', 'solid')],
  }),
  entry('Neuigkeiten, groß', 'tarvik.news.LargeListArticlesScreen', listed('news-single', newest), {
    icon: 'news',
    screenSettings: { listType: 'large-list' },
  }),
  entry('Speisekarte', 'tarvik.page.PageScreen', { pageId: '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c01' }, { icon: 'restaurant-menu' }),
  entry('Seiten', 'tarvik.page.PagesListScreen'),
  entry('Unsere Röstung', 'brivola.page.PageScreen', { parentCategory: { id: 'page' } }),
  entry('Über uns', 'brivola.about.AboutScreen', { parentCategory: { id: 'about' } }, { icon: 'about' }),
  entry('Bohnen', 'tarvik.cms.GenericListScreen', { cmsModelKey: 'products' }, { icon: 'tag-products' }),
  entry('Anfragen', 'tarvik.cms.GenericListScreen', { cmsModelKey: 'tickets' }, { icon: 'comment' }),
  entry('Bestellungen', 'tarvik.cms.GenericListScreen', { cmsModelKey: 'orders' }, { icon: 'cart' }),
  entry('Facebook', 'tarvik.fbnewsfeed.Newsfeed', { fbPageName: 'dorva.kaffee' }, { icon: 'facebook' }),
  entry('Nachrichten', 'tarvik.messaging-center.MessageList', {}, { icon: 'bell' }),
]

const video = (title: string, screen: string, settings: object) => entry(title, screen, settings, { icon: 'play' })

const mediaAndMore = [
  video('Videos', 'brivola.video.VideosList', { parentCategory: { id: 'videos' } }),
  video('Meine Videos', 'brivola.video.MyVideosList', { favoritesSchemas: 'brivola.video.Videos' }),
  video('Videos aus einem Feed', 'brivola.rss-videos.VideosList', { feedUrl: 'https://dorva.example/videos.rss' }),
  video('Vimeo', 'brivola.vimeo.VimeoList', { feedUrl: 'https://vimeo.com/dorva' }),
  video('YouTube', 'brivola.youtube.YoutubeVideosScreen', { feedUrl: 'https://www.youtube.com/playlist?list=PLdorva' }),
  entry(
    'Webseite',
    'tarvik.web-view.WebViewScreen',
    { url: `${api}/pages/site.html`, showNavigationToolbar: true },
    { icon: 'web' },
  ),
  entry(
    'Brücke',
    'tarvik.web-view.WebViewScreen',
    { url: `${api}/pages/bridge.html`, injectUserAccessToken: true },
    { icon: 'web' },
  ),
  entry('Lizenz', 'tarvik.license.LicenseScreen'),
  entry('Design', 'brivola.theme.ThemePickerScreen', {}, { icon: 'settings' }),
  entry('Abmelden', 'tarvik.loyalty.LoyaltyScreen', {}, { icon: 'exit-to-app', action: 'tarvik.auth.logoutAction' }),
  entry('Mein Konto', 'tarvik.page.PageScreen', { greeting: '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c03' }, { icon: 'page' }),
  entry('Allergene', 'tarvik.page.PageScreen', { pageId: '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c02' }, { icon: 'page' }),
  entry(
    'Nur für Gold',
    'tarvik.loyalty.PromoCodeListScreen',
    { brivolaAuth: { protected: true, userGroups: [{ id: '12' }] } },
    { icon: 'like' },
  ),
  loyalty('Konto klassisch', 'AccountScreen', {}, 'profile'),
  loyalty('Konto neu', 'MaterialAccountScreen', {}, 'profile'),
  loyalty('Profil klassisch', 'EditProfileScreen', {}, 'edit'),
  loyalty('Profil neu', 'MaterialEditProfileScreen', {}, 'edit'),
  loyalty('Passwort', 'PasswordChangeScreen', {}, 'settings'),
  loyalty('Mein Bereich', 'GenericScreen', { configurationKey: 'account_screen' }, 'profile'),
]

// The list screen itself is open to everybody, because it can also show rewards. So without `protected`, visitors would see an error.
const digitalReceipts = loyalty(
  'Digitale Belege',
  'GenericListScreen',
  { configurationKey: 'digital-receipts', brivolaAuth: { protected: true } },
  'page',
)

const listSettings = {
  showIcon: true,
  showText: true,
  iconSize: 'small',
  inItemAlignment: 'left',
  backgroundImagesEnabled: true,
  backgroundImage: `${media}/welcome-1.jpg`,
}

const folder = (
  title: string,
  icon: string,
  children: ReturnType<typeof shortcut>[],
  settings = {},
  screen = 'brivola.sub-navigation.List',
) => shortcut(nextId(), title, screen, { icon, children, settings, screenSettings: listSettings })

const groups = [
  { id: 'lists', title: { de: 'Alle Filialen', en: 'All cafés' } },
  { id: 'single', title: { de: 'Eine Filiale', en: 'One café' } },
]

/** Five folders that together contain every kind of screen. */
export const folders = [
  folder('Treueclub', 'loyalty-card', club),
  folder('Belege', 'page', [...receipts, digitalReceipts]),
  folder('Filialen', 'address', places, { groups }, 'brivola.navigation.GroupedList'),
  folder('Inhalte', 'news', contents),
  folder('Medien', 'play', mediaAndMore),
]

export const leaves = [...club, ...receipts, ...places, ...contents, ...mediaAndMore, digitalReceipts]
