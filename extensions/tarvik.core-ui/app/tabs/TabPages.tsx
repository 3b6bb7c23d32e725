import { platform } from '@app/device/platform'
import { leafStyle, type Style, View } from '@app/kit'
import type { AnyValue } from '@app/resources'
import { type ReactNode, useEffect, useState } from 'react'
import { type Animated, type GestureResponderEvent, useWindowDimensions } from 'react-native'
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

/** Without this, focusing a field while its page slides in would scroll all pages aside in browsers, and they would stay there. */
const clipped = leafStyle({ flex: 1, overflow: 'hidden' })

/** Pages next to each other. Customers swipe between them, or tap their names in the bar above. */
export function TabPages({ pages, index, onIndexChange, renderPage, lazy, barStyle, pageStyle }: TabPagesProps) {
  const { width } = useWindowDimensions()
  return (
    <View onMoveShouldSetResponderCapture={isInnerSwipe} style={{ flex: 1 }}>
      <TabView
        lazy={lazy}
        navigationState={{ index, routes: pages }}
        onIndexChange={onIndexChange}
        initialLayout={{ width }}
        style={clipped}
        renderTabBar={bar => <TabBar {...bar} style={barStyle} />}
        renderScene={({ route, position }) => (
          <Page isChosen={route === pages[index]} index={pages.indexOf(route)} position={position}>
            {renderPage(route)}
          </Page>
        )}
        commonOptions={{ sceneStyle: pageStyle }}
      />
    </View>
  )
}

/**
 * Returns whether a swipe is on something that scrolls sideways, such as a slider. In browsers, it would also turn the page if the
 * view around the pages didn't take it.
 */
const isInnerSwipe = ({ target }: GestureResponderEvent) => platform.browser && scrollsSideways(target as unknown as Element)

function scrollsSideways(element: Element | null): boolean {
  if (!element) return false
  const canScroll = element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)
  return canScroll || scrollsSideways(element.parentElement)
}

interface PageProps {
  isChosen: boolean
  index: number
  /** The index of the visible page, with a fraction while the pages move. */
  position: Animated.AnimatedInterpolation<number>
  children: ReactNode
}

/** Makes hidden pages inert in browsers. Otherwise the Tab key would move the focus there, and scroll the visible page away. */
function Page({ isChosen, index, position, children }: PageProps) {
  const [isVisible, setVisible] = useState(false)
  // After a swipe, the library only reports the chosen page when the page has been in place for half a second.
  useEffect(() => {
    if (!platform.browser) return undefined
    const listener = position.addListener(({ value }) => setVisible(Math.abs(value - index) < 0.5))
    return () => position.removeListener(listener)
  }, [position, index])
  const isInert = platform.browser && !isChosen && !isVisible
  return (
    <View {...(isInert && { inert: true })} style={{ flex: 1 }}>
      {children}
    </View>
  )
}
