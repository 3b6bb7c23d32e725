import { fontFamily, fontStyle, fontWeight, include, type Style, touchFeedback, withAlpha } from '@app/kit'
import { ext } from '../names'
import { itemColour, scoped } from './variables'

function items(): Style {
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

const tabBar = (): Style => ({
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

function drawerItem(): Style {
  const font = scoped('drawerItemText') ?? {}
  return {
    [include]: ['mainNavigation'],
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
      touchableOpacity: { activeOpacity: 0.5 },
      touchableNativeFeedback: {
        background: touchFeedback(withAlpha(itemColour('mainNavItemIconColor', 'mainNavItemColor'), 0.2)),
      },
    },
    icon: { height: 24, padding: 12, width: null, flex: 0, resizeMode: 'contain', marginRight: scoped('largeGutter') },
    text: {
      alignItems: 'flex-start',
      margin: 0,
      fontFamily: fontFamily(font.fontFamily, font.fontWeight, font.fontStyle),
      fontWeight: fontWeight(font.fontWeight),
      fontStyle: fontStyle(font.fontStyle),
      color: font.color,
      fontSize: font.fontSize,
    },
  }
}

/** The bar or drawer of the main navigation. The tab items, the drawer and the list folder have theirs in the app's style sheet. */
export const mainNavigationStyles = (): Style => ({
  mainNavigation: items(),
  [ext('TabBar')]: tabBar(),
  [ext('DrawerItem')]: drawerItem(),
})
