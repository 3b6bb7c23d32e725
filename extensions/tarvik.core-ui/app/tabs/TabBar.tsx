import { memoWithTexts } from '@app/framework'
import { bindStyle, type Styled, Text } from '@app/kit'
import type { ComponentProps } from 'react'
import { TabBar as ViewTabBar } from 'react-native-tab-view'
import { shadow } from '../cards/cardParts'
import { ext } from '../names'

type TabBarProps = Omit<ComponentProps<typeof ViewTabBar>, 'style'> & { shadow?: boolean }

function StyledTabBar({ style, shadow: isLifted, ...props }: TabBarProps & Styled<'tarvik.core-ui.TabBar'>) {
  const { routes } = props.navigationState
  // The library's own label would grow too much if the customer uses a large font.
  const label = ({ labelText, color }: { labelText?: string; color: string }) => (
    <Text style={{ ...usualLabel, ...style.label, color }}>{labelText}</Text>
  )
  const options = Object.fromEntries(routes.map(({ key }) => [key, { label, ...props.options?.[key] }]))
  return (
    <ViewTabBar
      {...props}
      {...(routes.length > 2 && asWideAsTitles(props.layout?.width ?? 0, routes.length))}
      options={options}
      activeColor={style.activeColor}
      inactiveColor={style.inactiveColor}
      indicatorStyle={style.indicator}
      style={[style.container, { elevation: 0 }, shadow(isLifted ? 3 : 0)]}
    />
  )
}

const usualLabel = { margin: 4, fontSize: 14, fontWeight: '500' }

/** Makes each tab as wide as its title, for titles that don't fit into equal shares. The bar then scrolls. */
const asWideAsTitles = (width: number, tabs: number) => ({
  scrollEnabled: true,
  tabStyle: { width: 'auto', minWidth: width / tabs, maxWidth: width / 2 } as const,
})

/** The bar above the pages of a tab view. */
export const TabBar = memoWithTexts(bindStyle(ext('TabBar'))(StyledTabBar))
