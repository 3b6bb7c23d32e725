import { memoWithTexts } from '@app/framework'
import { NAVIGATION_HEADER_HEIGHT } from '@app/kit'
import { NavigationProvider, StackActions } from '@react-navigation/native'
import { createContext, useContext } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { TitleText } from '../header/headerParts'
import type { RouteView } from './navigator'

/** True inside a screen whose header already leaves space for the phone's status bar. */
export const HeaderAbove = createContext(false)

interface ScreenHeaderProps {
  view: RouteView
  isCovered: boolean
  canGoBack: boolean
  titleId: string
}

const sideOf = (justifyContent: 'flex-start' | 'flex-end'): ViewStyle => ({
  flexGrow: 1,
  flexBasis: 0,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent,
})
const styles = StyleSheet.create({
  header: { zIndex: 1 },
  overContent: { position: 'absolute', top: 0, left: 0, right: 0 },
  row: { flex: 1, flexDirection: 'row' },
  left: sideOf('flex-start'),
  title: { justifyContent: 'center', marginHorizontal: 16 },
  right: sideOf('flex-end'),
})

const plainTitle = ({ children, style }: { children: string; style?: object }) => (
  <TitleText label={children} style={style}>
    {children}
  </TitleText>
)

function Header({ view, canGoBack, titleId }: ScreenHeaderProps) {
  const { options, route, navigation } = view
  const { top, left, right } = useSafeAreaInsets()
  const isBelowHeader = useContext(HeaderAbove)
  const statusBarHeight = options.headerStatusBarHeight ?? (isBelowHeader ? 0 : top)
  const { height = NAVIGATION_HEADER_HEIGHT + statusBarHeight, ...background } = options.headerStyle ?? {}
  const drawTitle = typeof options.headerTitle === 'function' ? options.headerTitle : plainTitle
  const title = typeof options.headerTitle === 'string' ? options.headerTitle : (options.title ?? '')
  const goBack = () => {
    if (navigation.isFocused() && navigation.canGoBack()) navigation.dispatch({ ...StackActions.pop(), source: route.key })
  }
  const buttonProps = { tintColor: options.headerTintColor, canGoBack }
  return (
    <View pointerEvents="box-none" style={[styles.header, options.headerTransparent && styles.overContent, { height }]}>
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        {options.headerBackground ? options.headerBackground() : <View pointerEvents="none" style={[{ flex: 1 }, background]} />}
      </View>
      <View pointerEvents="box-none" style={[styles.row, { marginTop: statusBarHeight }]}>
        <View pointerEvents="box-none" style={[styles.left, { marginLeft: left }, options.headerLeftContainerStyle]}>
          {options.headerLeft?.({ ...buttonProps, onPress: canGoBack ? goBack : undefined })}
        </View>
        <View id={titleId} pointerEvents="box-none" style={[styles.title, options.headerTitleContainerStyle]}>
          {drawTitle({ children: title, style: options.headerTitleStyle })}
        </View>
        <View pointerEvents="box-none" style={[styles.right, { marginRight: right }, options.headerRightContainerStyle]}>
          {options.headerRight?.(buttonProps)}
        </View>
      </View>
    </View>
  )
}

/** Draws a screen's header. While the screen is covered, its header isn't updated. */
export const ScreenHeader = memoWithTexts(
  (props: ScreenHeaderProps) => (
    <NavigationProvider route={props.view.route} navigation={props.view.navigation}>
      <Header {...props} />
    </NavigationProvider>
  ),
  (_, next) => next.isCovered,
)
