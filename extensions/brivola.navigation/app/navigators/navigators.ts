import { createStack } from '../views/createStack'
import { madeOnce } from './madeOnce'

export const stackOfShortcut = madeOnce(createStack)
export const stackOfName = madeOnce(createStack)
export const mainStack = madeOnce(createStack)

/** A second opening of the same screen is a route of its own when the caller gives another `key`. */
export const routeKey = ({ params }: { params?: { key?: string } }) => params?.key
/** The same for routes that hold a stack: the key stands among the parameters of the screen inside. */
export const nestedRouteKey = ({ params }: { params?: { params?: { key?: string } } }) => params?.params?.key
