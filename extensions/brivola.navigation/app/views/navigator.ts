import type { AnyComponent, AnyProps } from '@app/kit'
import type { AnyValue } from '@app/resources'

/** Replaces the navigation library's types, which would need a fixed list of all screens. */
export type Untyped = AnyValue

/** Any of the navigation library's navigators. */
export interface Navigator {
  Navigator: AnyComponent
  Screen: AnyComponent
}

/** The navigation library's description of a route. */
export interface RouteView {
  route: { key: string; name: string; params?: object }
  navigation: Untyped
  options: AnyProps
  render(): React.JSX.Element
}

const canSkip = globalThis.CSS?.supports('content-visibility', 'hidden')
/** Safari leaves rows with `content-visibility: auto` within reach of the keyboard and screen readers, even on skipped screens. */
const isSafari = globalThis.navigator?.vendor?.startsWith('Apple')

/**
 * Hides covered screens from touch, keyboard and screen readers without unmounting them. `content-visibility` is faster than
 * `visibility`, but old browsers don't support it.
 */
export const outOfSight: object = {
  pointerEvents: 'none',
  ...(canSkip && { contentVisibility: 'hidden' }),
  ...((!canSkip || isSafari) && { visibility: 'hidden' }),
}
