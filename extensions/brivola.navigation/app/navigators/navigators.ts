import { platform } from '@app/device/platform'
import { createStackNavigator } from '@react-navigation/stack'
import { type ComponentType, createElement } from 'react'
import { madeOnce } from './madeOnce'
import { optionsFor, type ScreenOptions, type ScreenProps } from './screenOptions'

/** Any navigator of the library: the screens are known at run time only. */
export interface Navigator {
  Navigator: ComponentType<any>
  Screen: ComponentType<any>
}

/** Lets a covered screen be seen until the next one has slid over it. */
const covered = { contentVisibility: 'hidden', transition: 'content-visibility 500ms allow-discrete' }

/**
 * In a browser the library takes covered screens out of the page: everything in them would be measured anew at each return.
 * Here they keep their place, out of sight and out of the keyboard's reach.
 */
const keepingCovered = (options?: ScreenOptions) => (screen: ScreenProps) => {
  const { routes, index } = screen.navigation.getState()
  const own = optionsFor(options, screen)
  const isCovered = routes[index].key !== screen.route.key
  return { ...own, detachPreviousScreen: false, cardStyle: { ...own.cardStyle, ...(isCovered && covered) } }
}

function newStack(): Navigator {
  const { Navigator: Stack, Screen } = createStackNavigator() as unknown as Navigator
  if (!platform.browser) return { Navigator: Stack, Screen }
  const Navigator = ({ screenOptions, ...props }: { screenOptions?: ScreenOptions }) =>
    createElement(Stack, { ...props, screenOptions: keepingCovered(screenOptions) })
  return { Navigator, Screen }
}

export const stackOfShortcut = madeOnce(newStack)
export const stackOfName = madeOnce(newStack)
export const mainStack = madeOnce(newStack)

/** A second opening of the same screen is a route of its own when the caller gives another `key`. */
export const routeKey = ({ params }: { params?: { key?: string } }) => params?.key
/** The same for routes that hold a stack: the key stands among the parameters of the screen inside. */
export const nestedRouteKey = ({ params }: { params?: { params?: { key?: string } } }) => params?.params?.key
