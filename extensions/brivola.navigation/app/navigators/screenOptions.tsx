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

/** Options of a stack's screens: a record, or made for each route. */
export type ScreenOptions = HeaderOptions | ((props: ScreenProps) => HeaderOptions)

export const optionsFor = (options: ScreenOptions | undefined, props: ScreenProps): HeaderOptions =>
  typeof options === 'function' ? options(props) : (options ?? {})

export const isFirstScreen = (props: ScreenProps) => Boolean(getRouteParams(props).isFirstScreen)

/**
 * What the bar calls a screen: as the screen calls itself, else as its opener does, else after its shortcut, else after the entry
 * of the menu that opens the same, else as it is registered, else after the shortcut around it.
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

/** A screen is as high as the window: in a browser it would grow with its content, and nothing could be scrolled. */
const windowHigh = { cardStyle: { flex: 1 } }
/** The library would else show the name of the route. */
const noTechnicalName = { title: '' }
export const centredTitle = { ...noTechnicalName, headerTitleAlign: 'center', ...centredBar, ...windowHigh }

/** A screen that a link opened may have nothing behind it. */
const backButton = (props: AnyProps) => (props.canGoBack ? <HeaderBackButton {...props} /> : null)

/** Drawer entries stay drawn behind the selected one: a browser's keyboard must not get there. */
export function sceneStyle({ route, navigation }: ScreenProps): object | undefined {
  const { routes, index } = navigation.getState()
  return routes[index].key === route.key ? undefined : outOfSight
}

/** Nothing lies behind the first screen of a stack that stands for itself. */
export const backUnlessFirst = (props: ScreenProps): HeaderOptions => ({
  ...slideFromRight,
  ...centredTitle,
  headerLeft: isFirstScreen(props) ? () => null : backButton,
})

/** A shortcut's stack that opens above another screen. */
export const stackScreenOptions = (): HeaderOptions => ({ ...slideFromRight, ...centredTitle, headerLeft: backButton })

/** The client's own items in every header: the left one gives way to the back button. */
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
