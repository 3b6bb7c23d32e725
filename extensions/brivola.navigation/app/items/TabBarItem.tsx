import { LanguageContext, memoWithTexts } from '@app/framework'
import { bindStyle, type Style, type StyleOf, TouchableOpacity, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useSelector } from 'brivola.redux/app/state'
import { useContext } from 'react'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { ext } from '../names'
import { NavigationBaseItem, type NavigationItemProps, titleOfItem } from './NavigationBaseItem'
import { getActiveShortcut, getNavigationItemConfig } from './navigationItem'

/** The server's request to highlight a tab. The misspelt "highlited" is the server's spelling. */
interface HighlightedTab {
  name?: string
  shortcut_id?: string
  style?: string
  styles?: { item?: Style; icon?: Style; highlited?: Style; image?: Style }
  image?: string
}

type Look = StyleOf<'brivola.navigation.TabBarItem'>

interface TabProps extends NavigationItemProps {
  selected?: boolean
  highlight?: HighlightedTab
}

/** Finds the highlight for a tab. `name` is a part of the tab's title: an empty one matches all tabs. */
export const findHighlight = (tabs: HighlightedTab[], { id, title }: { id: string; title: string }) =>
  tabs.find(({ name, shortcut_id }) => (name !== undefined && title.includes(name)) || shortcut_id === id)

function highlightedStyle(style: Look, { style: name, styles = {} }: HighlightedTab): Look {
  const nested = (name && (style as Style)[name]) || {}
  return {
    ...style,
    item: { ...style.item, ...nested.item, ...styles.item },
    icon: { ...style.icon, ...nested.icon, ...styles.icon },
    highlited: { ...nested.highlited, ...styles.highlited },
  }
}

function styleNames({ selected, showIcon = true, showText }: TabProps): string {
  const shown = showIcon ? (showText ? 'icon-and-text' : 'icon-only') : showText ? 'text-only' : ''
  return `${selected ? 'selected ' : ''}${shown}`
}

/** Tab titles ignore the phone's text size, and shrink if necessary. Five of them must fit on a small phone. */
const oneSize = { allowFontScaling: false, adjustsFontSizeToFit: true }

function TabContent({ highlight, ...props }: TabProps & { style: Look }) {
  const text = NavigationBaseItem.renderText(props, { ...NavigationBaseItem.resolveTextProps(props), ...oneSize })
  if (!highlight) {
    return (
      <>
        {NavigationBaseItem.renderIcon(props)}
        {text}
      </>
    )
  }
  const { image, styles } = highlight
  return (
    <View style={props.style.highlited}>
      {image ? (
        <ScalableImage source={{ uri: image }} style={styles?.image} height={styles?.image?.height ?? 24} />
      ) : (
        NavigationBaseItem.renderIcon(props)
      )}
      {text}
    </View>
  )
}

const Tab = bindStyle(
  ext('TabBarItem'),
  styleNames,
)<TabProps>(given => {
  useContext(LanguageContext)
  const { highlight, shortcut, selected, onPress } = given
  const props = highlight ? { ...given, style: highlightedStyle(given.style, highlight) } : given
  const title = titleOfItem(shortcut, props.navigationItemConfig?.title)
  return (
    <TouchableOpacity
      accessible
      accessibilityRole="tab"
      accessibilityLabel={`${title} tab`}
      accessibilityState={{ selected: Boolean(selected) }}
      testID={`tabBarItem.${title}`}
      styleName="flexible"
      style={props.style.item}
      onPress={() => onPress?.(shortcut)}
    >
      <TabContent {...props} />
    </TouchableOpacity>
  )
})

const noTabs: HighlightedTab[] = []

type TabBarItemProps = Omit<TabProps, 'shortcut' | 'style' | 'highlight'> & {
  shortcut?: TabProps['shortcut']
  /** The tab's route name. The navigator passes it as the button's label. */
  'aria-label'?: string
  /** Set if the customer is on a screen that belongs to no tab. The tab that they used last then stays marked as selected. */
  isAway?: boolean
}

const isBelow = ({ children = [] }: Partial<Shortcut>, id?: string): boolean =>
  children.some(child => child.id === id || isBelow(child, id))

const isRouteOf = (shortcut: Partial<Shortcut> | undefined, routeName: string) =>
  Boolean(shortcut?.navigationCanonicalName && routeName.includes(shortcut.navigationCanonicalName))

/** The button of one tab. Tabs without a shortcut are hidden. */
export const TabBarItem = memoWithTexts(
  ({ shortcut, selected, isAway, 'aria-label': routeName = '', ...props }: TabBarItemProps) => {
    const tabs: HighlightedTab[] = useSelector(state => getVrelSettings(state, 'navigation')?.tab_styles) ?? noTabs
    const config = useSelector(state => getNavigationItemConfig(state, shortcut?.id))
    const staysMarked = useSelector(state => {
      const active = isAway ? getActiveShortcut(state) : undefined
      return isRouteOf(active, routeName) || isBelow(shortcut ?? {}, active?.id)
    })
    if (!shortcut) return null
    const highlight = findHighlight(tabs, shortcut)
    return (
      <Tab
        {...props}
        shortcut={shortcut}
        selected={selected || staysMarked}
        highlight={highlight}
        navigationItemConfig={config}
      />
    )
  },
)
