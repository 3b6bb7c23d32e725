import type { AnyComponent, AnyProps } from '@app/kit'
import type { AnyValue } from '@app/resources'

/** The library's types expect screens known at build time. Here the configuration names them. */
export type Untyped = AnyValue

/** Any of the library's navigators. */
export interface Navigator {
  Navigator: AnyComponent
  Screen: AnyComponent
}

/** The library's description of a route. */
export interface RouteView {
  route: { key: string; name: string; params?: object }
  navigation: Untyped
  options: AnyProps
  render(): React.JSX.Element
}

const isSkipped = globalThis.CSS?.supports('content-visibility', 'hidden')

/**
 * Hides covered screens from touch, keyboard and screen readers without unmounting them. Old browsers don't know
 * `content-visibility`, which is faster than `visibility`.
 */
export const outOfSight: object = {
  pointerEvents: 'none',
  ...(isSkipped ? { contentVisibility: 'hidden' } : { visibility: 'hidden' }),
}
