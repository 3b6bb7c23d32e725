import type { ComponentType, ReactNode } from 'react'

export interface HeaderItems {
  headerLeft?: (headerProps: object) => ReactNode
  headerRight?: (headerProps: object) => ReactNode
}

/** Parts that extensions add to the navigation while they load. */
export const additions: {
  /** Drawn on top of the main navigation, such as a floating button. */
  OverNavigation: ComponentType
  /** Returns the items that every header shows to the left and right of its title. */
  headerItems: () => HeaderItems
} = {
  OverNavigation: () => null,
  headerItems: () => ({}),
}
