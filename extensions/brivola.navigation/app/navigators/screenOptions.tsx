import { type AnyProps, type Style, View } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { additions } from '../additions'
import { HeaderLeft } from '../header/HeaderLeft'
import { HeaderBackButton, HeaderTitle } from '../header/headerParts'
import { type HeaderOptions, HeaderStyles } from '../header/headerStyles'
import { menuEntryOf, registeredTitleOf } from '../header/menuEntry'
import { getRouteParams, type ScreenProps } from '../routing/routeParams'
import { centredBar, slideFromRight } from '../views/createStack'
import { outOfSight } from '../views/navigator'

/** Options for the screens of a stack: either a record, or a function that returns one for each route. */
export type ScreenOptions = HeaderOptions | ((props: ScreenProps) => HeaderOptions)

export const optionsFor = (options: ScreenOptions | undefined, props: ScreenProps): HeaderOptions =>
  typeof options === 'function' ? options(props) : (options ?? {})

export const isFirstScreen = (props: ScreenProps) => Boolean(getRouteParams(props).isFirstScreen)

/**
 * Returns the option that draws a screen's title. The title comes from the first of these that has one: the screen itself, the
 * route's parameters, the screen's menu entry, the screen's registration, and the shortcut that opened the whole stack.
 */
export function titleOf(props: ScreenProps, stackShortcut?: Shortcut) {
  const { title } = getRouteParams(props)
  const given = typeof title === 'string' ? title : ''
  const registered = registeredTitleOf(props.route)
  const named = () => menuEntryOf(props.route) ?? (registered?.() ? undefined : stackShortcut)
  return {
    headerTitle: ({ style, children }: { style?: Style; children?: string }) => (
      <HeaderTitle style={style} title={children || given} shortcut={named()} registeredTitle={registered} />
    ),
  }
}

/** Makes a screen as high as the window. In browsers, it would otherwise grow with its content and couldn't be scrolled. */
const windowHigh = { cardStyle: { flex: 1 } }
/** Without a title, the navigation library would show the technical name of the route. */
const noTechnicalName = { title: '' }
export const centredTitle = { ...noTechnicalName, headerTitleAlign: 'center', ...centredBar, ...windowHigh }

/** Returns no button if there is no screen to go back to, for example after a link has opened the app. */
const backButton = (props: AnyProps) => (props.canGoBack ? <HeaderBackButton {...props} /> : null)

/** Hides the screens of drawer entries that aren't selected. Otherwise, the Tab key would reach their buttons in browsers. */
export function sceneStyle({ route, navigation }: ScreenProps): object | undefined {
  const { routes, index } = navigation.getState()
  return routes[index].key === route.key ? undefined : outOfSight
}

/** Returns whether the customer has opened further screens inside a tab or drawer entry. */
export const hasScreenBehind = ({ route, navigation }: ScreenProps): boolean =>
  Boolean(navigation.getState().routes.find(({ key }) => key === route.key)?.state?.index)

/** Options for stacks that have no screen behind them: their first screen has no back button. */
export const backUnlessFirst = (props: ScreenProps): HeaderOptions => ({
  ...slideFromRight,
  ...centredTitle,
  headerLeft: isFirstScreen(props) ? () => null : backButton,
})

/** Options for a stack that opens on top of another screen. */
export const stackScreenOptions = (): HeaderOptions => ({ ...slideFromRight, ...centredTitle, headerLeft: backButton })

/** Adds the items that extensions put into headers. Screens with a back button have no left item. */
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
