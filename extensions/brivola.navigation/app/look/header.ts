import { platform } from '@app/device/platform'
import { lineHeight } from '@app/kit'
import { StyleSheet } from 'react-native'
import { fontOf, scoped } from './variables'

/** In browsers, the buttons of a header keep their width, and the title gets the rest. */
const side = platform.browser ? { minWidth: 'max-content' } : {}

export function headerStyle() {
  const text = scoped('navBarText') ?? {}
  const background = scoped('navBarBackground')
  const border = scoped('navBarBorderColor')
  return {
    // Higher than other lines: a title is cut off at its edge, and letters such as "g" reach further down in Open Sans.
    title: { lineHeight: lineHeight(text.fontSize) + 2, ...text, ...fontOf('navBarText') },
    icon: { color: scoped('navBarIconsColor') },
    statusBar: { backgroundColor: scoped('statusBarColor'), statusBarStyle: scoped('statusBarStyle') },
    container: { backgroundColor: background, borderBottomColor: border, borderBottomWidth: StyleSheet.hairlineWidth },
    leftContainer: { ...side, paddingLeft: scoped('mediumGutter') },
    titleContainer: { flexShrink: 1, maxWidth: '100%', marginHorizontal: 12 },
    rightContainer: { ...side, paddingRight: scoped('mediumGutter') },
    '.clear': { container: { backgroundColor: 'transparent', borderBottomColor: 'transparent' } },
    '.featured': {
      title: { color: scoped('featuredNavBarTitleColor') },
      icon: { color: scoped('featuredNavBarIconsColor') },
      container: { backgroundColor: scoped('featuredColor'), borderBottomWidth: 0, shadowOpacity: 0 },
    },
    '.no-border': { container: { borderBottomWidth: 0, shadowOpacity: 0, elevation: 0 } },
    '.boxing': { title: { opacity: 1 }, container: { backgroundColor: border, borderBottomWidth: 1 } },
    '.solidify': {
      title: { color: text.color },
      icon: { opacity: 1 },
      container: { backgroundColor: background, borderColor: border, opacity: 1 },
    },
  }
}
