import { media } from '@app/settings/build/addresses'
import { shortcut } from './build'

type Entry = ReturnType<typeof shortcut>

let count = 0
const nextId = () => `f${'0'.repeat(20)}${String(++count).padStart(3, '0')}`

const groups = [
  { id: 'club', title: 'Alles rund um den Treueclub und seine Vorteile' },
  { id: 'more', title: 'Sonstiges' },
]

/** Settings of a shortcut: its picture on cards and tiles, and its group in the grouped list. */
const settingsOf = (picture: string, groupId: string) => {
  const look = { normalIconUrl: `${media}/${picture}.jpg` }
  return { groupId, navigation: { cardList: look, tileGrid: look } }
}

const entry = (title: string, icon: string, screen: string, picture: string, groupId = 'club') =>
  shortcut(nextId(), title, screen, { icon, settings: settingsOf(picture, groupId) })

const entries = [
  entry('Treueclub', 'loyalty-card', 'tarvik.loyalty.LoyaltyScreen', 'latte-art'),
  entry('Prämien einlösen und verschenken', 'gift', 'tarvik.loyalty.BountyListScreen', 'cake'),
  entry('Gewinnspielteilnahmebedingungen', 'deals', 'tarvik.loyalty.ContestListScreen', 'lottery'),
  entry('Freunde einladen', 'add-friend', 'tarvik.loyalty.FriendInviteScreen', 'breakfast'),
  entry('Verlauf', 'activity', 'tarvik.loyalty.ActivityFeedScreen', 'beans'),
  entry('Sterne an Familienmitglieder senden', 'friends', 'tarvik.loyalty.SendPointsScreen', 'croissant'),
  entry('Spracheinstellungen', 'web', 'brivola.i18n.SelectLanguageScreen', 'shop-1', 'more'),
  entry('Design', 'settings', 'brivola.theme.ThemePickerScreen', 'shop-2', 'more'),
  entry('Nachrichten', 'bell', 'tarvik.messaging-center.MessageList', 'shop-3', 'more'),
  entry('Lizenzen', 'page', 'tarvik.license.LicenseScreen', 'shop-4', 'more'),
]

const folder = (title: string, icon: string, layout: string, screenSettings: object, children: Entry[]) =>
  shortcut(nextId(), title, `brivola.sub-navigation.${layout}`, {
    icon,
    children,
    screenSettings,
    settings: { groups, ...settingsOf('roaster', 'more') },
  })

/** Creates a tab that shows twelve entries in one layout. The last two entries are smaller folders with the same layout. */
function tab(title: string, icon: string, layout: string, screenSettings: object): Entry[] {
  const inside = [
    folder('Ein einziger Eintrag', 'folder', layout, screenSettings, entries.slice(0, 1)),
    folder('Ohne Symbole', 'folder', layout, { ...screenSettings, showIcon: false }, entries.slice(0, 5)),
  ]
  return [folder(title, icon, layout, screenSettings, [...entries, ...inside]), ...inside]
}

const rows = { showIcon: true, showText: true, iconSize: 'small', textSize: 'small', inItemAlignment: 'left' }
const pictures = { backgroundImagesEnabled: true, textSize: 'medium' }
const grid = { cols: 3, rows: 3, iconSize: 'medium', textSize: 'small', marginSize: 'comfortable' }

const tabs = [
  tab('Karten', 'photo', 'CardList', { ...pictures, itemText: 'bottomLeft', itemGutter: 'medium', cardHeight: 'medium' }),
  tab('Symbole', 'home', 'IconGrid', { ...grid, showText: true, scrolling: 'paged', gridAlignment: 'middleCenter' }),
  tab('Liste', 'news', 'List', { ...rows, listAlignment: 'top' }),
  tab('Kacheln', 'books', 'TileGrid', { ...pictures, textSize: 'small', itemText: 'middleCenter', itemGutter: 'small' }),
  tab('Gruppen', 'members', 'GroupedList', rows),
]

export const layoutTabs = tabs.map(([first]) => first!)
export const layoutShortcuts = [...tabs.flat(), ...entries]
