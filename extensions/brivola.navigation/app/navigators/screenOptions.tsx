import { type AnyProps, type Style, View } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { additions } from '../additions'
import { HeaderLeft } from '../header/HeaderLeft'
import { HeaderBackButton, HeaderTitle } from '../header/headerParts'
import { type HeaderOptions, HeaderStyles } from '../header/headerStyles'
import { menuEntryOf, ownTitleOf } from '../header/menuEntry'
import { getRouteParams, type ScreenProps } from '../routing/routeParams'
import { centredBar, slideFromRight } from '../views/createStack'
import { outOfSight } from '../views/navigator'

/** Options for a stack's screens: a record, or a function of the route. */
export type ScreenOptions = HeaderOptions | ((props: ScreenProps) => HeaderOptions)

export const optionsFor = (options: ScreenOptions | undefined, props: ScreenProps): HeaderOptions =>
  typeof options === 'function' ? options(props) : (options ?? {})

export const isFirstScreen = (props: ScreenProps) => Boolean(getRouteParams(props).isFirstScreen)

/**
 * Returns a screen's title. In this order: set by the screen, by its opener, the shortcut's, that of the menu entry which opens the
 * same content, the one it is registered with, and that of the shortcut around it.
 */
export function titleOf(props: ScreenProps, around?: Shortcut) {
  const { title } = getRouteParams(props)
  const given = typeof title === 'string' ? title : ''
  const own = ownTitleOf(props.route)
  const named = () => menuEntryOf(props.route) ?? (own?.() ? undefined : around)
  return {
    headerTitle: ({ style, children }: { style?: Style; children?: string }) => (
      <HeaderTitle style={style} title={children || given} shortcut={named()} ownTitle={own} />
    ),
  }
}

/** Makes a screen as high as the window. In browsers it would otherwise grow with its content, and couldn't be scrolled. */
const windowHigh = { cardStyle: { flex: 1 } }
/** Without a title the library would show the route's name. */
const noTechnicalName = { title: '' }
export const centredTitle = { ...noTechnicalName, headerTitleAlign: 'center', ...centredBar, ...windowHigh }

/** Left out if there is no screen behind, for example after a link. */
const backButton = (props: AnyProps) => (props.canGoBack ? <HeaderBackButton {...props} /> : null)

/** Hides drawer entries behind the selected one from the keyboard in browsers: they stay rendered. */
export function sceneStyle({ route, navigation }: ScreenProps): object | undefined {
  const { routes, index } = navigation.getState()
  return routes[index].key === route.key ? undefined : outOfSight
}

/** Options without a back button on the first screen, for stacks that have nothing behind them. */
export const backUnlessFirst = (props: ScreenProps): HeaderOptions => ({
  ...slideFromRight,
  ...centredTitle,
  headerLeft: isFirstScreen(props) ? () => null : backButton,
})

/** Options for a shortcut's stack that opens on top of another screen. */
export const stackScreenOptions = (): HeaderOptions => ({ ...slideFromRight, ...centredTitle, headerLeft: backButton })

/** Adds the items that extensions put into every header. The back button replaces the left one. */
export function withGlobalItems(options: ScreenOptions): ScreenOptions {
  const { headerLeft, headerRight } = additions.headerItems()
  if (!headerLeft && !headerRight) return options
  const left = ({ navigation }: ScreenProps) => ({
    headerLeft: (props: AnyProps) => (
      <View testID="header.button.left">
        <HeaderLeft {...props} navigation={navigation} />
      </View>
    ),
  })
  return props => ({
    ...optionsFor(options, props),
    ...(headerLeft && left(props)),
    ...(headerRight && { headerRight }),
  })
}

export const shownWithDefaultHeader = () => ({ headerShown: true, ...HeaderStyles?.default })
