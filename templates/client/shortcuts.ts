import { api } from '@app/shell/configuration/addresses'
import type { ShortcutSource } from '@app/shell/configuration/shortcuts'

/**
 * The tabs, and the entries of their menus. `dev/api/features/configuration/documents/showcase.ts` has an example of each screen.
 *
 * - The first entry is the root. Its `children` are the tabs: at most five, with titles of about ten letters.
 * - **The app starts with the first tab, so visitors must be able to open it without an account.** Otherwise, the app starts with
 *   the login, and Apple may reject it. Shops, news, pages and the list of rewards are open to everybody. A `GenericScreen`, a
 *   reward's page and the stamp card always open the login. A `GenericListScreen` with purchases or receipts only does so with
 *   `brivolaAuth: { protected: true }` in its `settings`.
 * - The name of an entry is its id. It must not be a number or contain a dot.
 * - An `icon` is the name of a file in `dev/api/media/icons/`, or in the client's own folder `icons/`.
 * - `categoryId` and `parentCategory` are ids of the development server. The client's own server has others.
 */
export const shortcuts: Record<string, ShortcutSource> = {
  tabs: {
    title: 'Menü',
    screen: 'brivola.navigation.TabBar',
    children: ['rewards', 'club', 'shops', 'messages', 'more'],
  },
  rewards: { title: 'Prämien', icon: 'gift', screen: 'tarvik.loyalty.BountyListScreen' },
  // The customer's card and points. `server.ts` defines the content.
  club: { title: 'Club', icon: 'loyalty-card', screen: 'tarvik.loyalty.GenericScreen', settings: { configurationKey: 'home' } },
  // The list offers the subcategories of `categoryId`. Without it, the list stays empty.
  shops: { title: 'Filialen', icon: 'address', screen: 'tarvik.locations.PlacesListScreen', settings: { categoryId: 10 } },
  messages: { title: 'Postfach', icon: 'bell', screen: 'tarvik.messaging-center.MessageList' },
  more: {
    title: 'Mehr',
    icon: 'more-horiz',
    screen: 'brivola.sub-navigation.List',
    children: ['codes', 'friends', 'news', 'about', 'account', 'languages', 'design', 'privacy', 'imprint', 'licences'],
  },

  codes: { title: 'Gutscheincodes', icon: 'tag-products', screen: 'tarvik.loyalty.PromoCodeListScreen' },
  friends: { title: 'Freunde einladen', icon: 'friends', screen: 'tarvik.loyalty.FriendInviteScreen' },
  news: {
    title: 'Neuigkeiten',
    icon: 'news',
    screen: 'tarvik.news.LargeListArticlesScreen',
    settings: { parentCategory: { id: 'news-single' }, sortField: 'timeUpdated', sortOrder: 'descending' },
    screenSettings: { listType: 'large-list' },
  },
  about: { title: 'Über uns', icon: 'about', screen: 'brivola.about.AboutScreen', settings: { parentCategory: { id: 'about' } } },
  account: {
    title: 'Mein Konto',
    icon: 'profile',
    screen: 'tarvik.loyalty.GenericScreen',
    settings: { configurationKey: 'account_screen' },
  },
  languages: { title: 'Sprache', icon: 'web', screen: 'tarvik.auth.SelectLanguageScreen' },
  // The light or the dark theme. At the first start, the phone's mode decides.
  design: { title: 'Design', icon: 'settings', screen: 'brivola.theme.ThemePickerScreen' },
  // Visitors must be able to read it before they enter their email address.
  privacy: {
    title: 'Datenschutz',
    icon: 'page',
    screen: 'tarvik.web-view.WebViewScreen',
    settings: { url: `${api}/pages/privacy.html?lang={{languageCode}}` },
  },
  imprint: {
    title: 'Impressum',
    icon: 'page',
    screen: 'tarvik.web-view.WebViewScreen',
    settings: { url: `${api}/pages/imprint.html?lang={{languageCode}}` },
  },
  licences: { title: 'Lizenzen', icon: 'about', screen: 'tarvik.license.LicenseScreen' },

  // Not in the menu, because few clients have them. To add one, write its name into the `children` of `more`.
  contests: { title: 'Gewinnspiele', icon: 'deals', screen: 'tarvik.loyalty.ContestListScreen' },
  // Photos that customers take themselves.
  receipts: { title: 'Belegfotos', icon: 'page', screen: 'tarvik.invoice.ReceiptArchiveListScreen' },
}
