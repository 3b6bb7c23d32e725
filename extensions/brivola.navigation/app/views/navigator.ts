import type { AnyComponent, AnyProps } from '@app/kit'
import type { AnyValue } from '@app/resources'

/** The library's types are for screens that are known when the app is built; here the configuration names them. */
export type Untyped = AnyValue

/** Any navigator of the library: the screens are known at run time only. */
export interface Navigator {
  Navigator: AnyComponent
  Screen: AnyComponent
}

/** What the library tells a navigator of one of its routes. */
export interface RouteView {
  route: { key: string; name: string; params?: object }
  navigation: Untyped
  options: AnyProps
  render(): React.JSX.Element
}

const isSkipped = globalThis.CSS?.supports('content-visibility', 'hidden')

/**
 * Screens that another one covers stay as they are, but out of reach of finger, keyboard and screen reader. Old browsers know
 * only the slower way.
 */
export const outOfSight: object = {
  pointerEvents: 'none',
  ...(isSkipped ? { contentVisibility: 'hidden' } : { visibility: 'hidden' }),
}
