import { platform } from '@app/device/platform'
import { type Style, View } from '@app/kit'
import type { AnyValue } from '@app/resources'
import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import { type Route, TabView } from 'react-native-tab-view'
import { TabBar } from './TabBar'

export interface TabPagesProps<Page extends Route = AnyValue> {
  pages: Page[]
  index: number
  onIndexChange: (index: number) => void
  renderPage: (page: Page) => ReactNode
  /** Renders a page only when it is first selected. */
  lazy?: boolean
  barStyle?: Style
  pageStyle?: Style
}

/** Pages next to each other. Customers swipe between them, or tap their names in the bar above. */
export function TabPages({ pages, index, onIndexChange, renderPage, lazy, barStyle, pageStyle }: TabPagesProps) {
  const { width } = useWindowDimensions()
  return (
    <TabView
      lazy={lazy}
      navigationState={{ index, routes: pages }}
      onIndexChange={onIndexChange}
      initialLayout={{ width }}
      renderTabBar={bar => <TabBar {...bar} style={barStyle} />}
      renderScene={({ route }) => <Page isChosen={route === pages[index]}>{renderPage(route)}</Page>}
      commonOptions={{ sceneStyle: pageStyle }}
    />
  )
}

/** Makes hidden pages inert in browsers. Otherwise the Tab key would move the focus there, and scroll the visible page away. */
function Page({ isChosen, children }: { isChosen: boolean; children: ReactNode }) {
  const isInert = platform.browser && !isChosen
  return (
    <View {...(isInert && { inert: true })} style={{ flex: 1 }}>
      {children}
    </View>
  )
}
