import { type AnyProps, Row, type Style } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import type { ReactNode } from 'react'
import { additions } from '../additions'
import { HeaderBackButton, HeaderTitle } from '../header/headerParts'
import { type HeaderOptions, HeaderStyles } from '../header/headerStyles'
import { getRouteParams, type ScreenProps } from '../routing/routeParams'
import { slideFromRight } from '../views/createStack'
import { outOfSight } from '../views/navigator'

/** Options of a stack's screens: a record, or made for each route. */
export type ScreenOptions = HeaderOptions | ((props: ScreenProps) => HeaderOptions)

export const optionsFor = (options: ScreenOptions | undefined, props: ScreenProps): HeaderOptions =>
  typeof options === 'function' ? options(props) : (options ?? {})

export const isFirstScreen = (props: ScreenProps) => Boolean(getRouteParams(props).isFirstScreen)

export const titleOf = (shortcut: Shortcut | undefined) => ({
  headerTitle: ({ style, children }: { style?: Style; children?: string }) => (
    <HeaderTitle style={style} shortcut={shortcut} title={children} />
  ),
})

/** A screen is as high as the window: in a browser it would grow with its content, and nothing could be scrolled. */
const windowHigh = { cardStyle: { flex: 1 } }
/** The library's own limit lets a long title run into the buttons at both sides. */
const besideButtons = { headerTitleContainerStyle: { maxWidth: '72%' } }
/** The library would else show the name of the route. */
const noTechnicalName = { title: '' }
export const centredTitle = {
  ...noTechnicalName,
  ...titleOf(undefined),
  headerTitleAlign: 'center',
  ...besideButtons,
  ...windowHigh,
}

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
  const left = (props: AnyProps): ReactNode => (
    <Row testID="header.button.left">{props.canGoBack ? <HeaderBackButton {...props} /> : headerLeft?.(props)}</Row>
  )
  return props => ({
    ...optionsFor(options, props),
    ...(headerLeft && { headerLeft: left }),
    ...(headerRight && { headerRight }),
  })
}

export const shownWithDefaultHeader = () => ({ headerShown: true, ...HeaderStyles?.default })
