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

/**
 * Hides covered screens from touch, keyboard and screen readers without unmounting them. Browsers spend no time on content that
 * `contentVisibility` hides. But old browsers don't support it, and Safari leaves some rows of long lists within reach of the
 * keyboard, so this also sets `visibility`.
 */
export const outOfSight: object = { pointerEvents: 'none', visibility: 'hidden', contentVisibility: 'hidden' }
