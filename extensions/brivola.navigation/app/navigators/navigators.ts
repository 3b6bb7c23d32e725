import { createStackNavigator } from '@react-navigation/stack'
import type { ComponentType } from 'react'
import { madeOnce } from './madeOnce'

/** Any navigator of the library: the screens are known at run time only. */
export interface Navigator {
  Navigator: ComponentType<any>
  Screen: ComponentType<any>
}

const newStack = () => createStackNavigator() as unknown as Navigator

export const stackOfShortcut = madeOnce(newStack)
export const stackOfName = madeOnce(newStack)
export const mainStack = madeOnce(newStack)

/** A second opening of the same screen is a route of its own when the caller gives another `key`. */
export const routeKey = ({ params }: { params?: { key?: string } }) => params?.key
/** The same for routes that hold a stack: the key stands among the parameters of the screen inside. */
export const nestedRouteKey = ({ params }: { params?: { params?: { key?: string } } }) => params?.params?.key
