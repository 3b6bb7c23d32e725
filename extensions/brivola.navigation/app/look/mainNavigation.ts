import { byDevice, type Entries, include, touchFeedback, withAlpha } from '@app/kit'
import { ext } from '../names'
import { fontOf, itemColour, scoped } from './variables'

function items() {
  return {
    item: { backgroundColor: scoped('mainNavItemBackground') },
    icon: { tintColor: itemColour('mainNavItemIconColor', 'mainNavItemColor') },
    text: { color: itemColour('mainNavItemTextColor', 'mainNavItemColor') },
    '.selected': {
      item: { backgroundColor: scoped('mainNavSelectedItemBackground') },
      icon: { tintColor: itemColour('mainNavSelectedItemIconColor', 'mainNavSelectedItemColor') },
      text: { color: itemColour('mainNavSelectedItemTextColor', 'mainNavSelectedItemColor') },
    },
  }
}

const tabBar = () => ({
  activeTintColor: itemColour('mainNavSelectedItemIconColor', 'mainNavSelectedItemColor'),
  inactiveTintColor: itemColour('mainNavItemIconColor', 'mainNavItemColor'),
  activeBackgroundColor: scoped('mainNavSelectedItemBackground'),
  inactiveBackgroundColor: scoped('mainNavItemBackground'),
  container: {
    borderTopWidth: 1,
    borderTopColor: scoped('mainNavBorderColor'),
    backgroundColor: scoped('mainNavBackground'),
    minHeight: scoped('sizes.tabBarItemHeight'),
  },
})

const feedback = (alpha: number) => ({
  touchableOpacity: { activeOpacity: 0.5 },
  touchableNativeFeedback: {
    background: touchFeedback(withAlpha(itemColour('mainNavItemIconColor', 'mainNavItemColor'), alpha)),
  },
})

const itemIcon = { width: 24, height: 24, flex: 0, resizeMode: 'contain' }

/**
 * Styles a tab. The selected tab has a line at its bottom. On phones with a home indicator, the line is at the top, away from the
 * indicator.
 */
export function tabBarItem() {
  const fontSize = scoped('tabbarItemText.fontSize')
  const edge = byDevice({ iPhoneX: 'Top', iPhoneXR: 'Top', default: 'Bottom' })
  const markedIn = (colour: string) => ({ [`border${edge}Width`]: 2, [`border${edge}Color`]: colour })
  return {
    [include]: ['mainNavigation'] as const,
    item: {
      height: scoped('sizes.tabBarItemHeight'),
      flexDirection: 'column',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderWidth: 0,
      borderRadius: 0,
      borderColor: 'transparent',
      // The selected tab has a coloured line. The others have a transparent one, so that all icons are aligned.
      ...markedIn('transparent'),
      // Leaves enough room for five titles on the smallest phone.
      paddingHorizontal: 1,
      ...feedback(0.3),
    },
    icon: itemIcon,
    text: { flex: -1, margin: 0, ...fontOf('tabbarItemText'), color: scoped('tabbarItemText.color') },
    // For tabs that the server highlights.
    highlited: {},
    notificationBadge: {},
    '.icon-and-text': { icon: { marginTop: 8 }, text: { marginBottom: 8, fontSize } },
    '.icon-only': { item: { justifyContent: 'center' } },
    '.text-only': { text: { fontSize }, item: { justifyContent: 'center' } },
    '.selected': { item: markedIn(scoped('mainNavSelectedItemBorderColor')) },
  }
}

const drawer = () => ({
  menu: { backgroundColor: scoped('mainNavBackground'), width: scoped('sizes.window.width') * 0.8 },
  screenStack: {
    cardStack: { shadowColor: 'rgba(0, 0, 0, 0.12)', shadowOpacity: 1, shadowRadius: 12 },
    card: { shadowOpacity: 0 },
  },
  visibleContentWidth: 54,
})

function drawerItem() {
  return {
    [include]: ['mainNavigation'] as const,
    item: {
      height: 64,
      marginBottom: scoped('mediumGutter'),
      padding: 0,
      paddingLeft: scoped('largeGutter'),
      paddingRight: 2 * scoped('smallGutter'),
      borderWidth: 0,
      borderRadius: 0,
      alignSelf: 'stretch',
      flexDirection: 'row',
      justifyContent: 'flex-start',
      alignItems: 'center',
      ...feedback(0.2),
    },
    icon: { ...itemIcon, marginRight: scoped('largeGutter') },
    text: {
      alignItems: 'flex-start',
      margin: 0,
      ...fontOf('drawerItemText'),
      color: scoped('drawerItemText.color'),
      fontSize: scoped('drawerItemText.fontSize'),
    },
    notificationBadge: {},
  }
}

export const mainNavigationStyles = {
  mainNavigation: items,
  [ext('TabBar')]: tabBar,
  [ext('TabBarItem')]: tabBarItem,
  [ext('Drawer')]: drawer,
  [ext('DrawerItem')]: drawerItem,
} satisfies Entries
