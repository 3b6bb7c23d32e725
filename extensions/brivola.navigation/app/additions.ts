import type { ComponentType, ReactNode } from 'react'

export interface HeaderItems {
  headerLeft?: (headerProps: object) => ReactNode
  headerRight?: (headerProps: object) => ReactNode
}

/** What extensions add to the navigation while they load. */
export const additions: {
  /** Lies over the main navigation. */
  OverNavigation: ComponentType
  /** What every header shows beside its title. */
  headerItems: () => HeaderItems
} = {
  OverNavigation: () => null,
  headerItems: () => ({}),
}
