import type { ComponentType, ReactNode } from 'react'

export interface HeaderItems {
  headerLeft?: (headerProps: object) => ReactNode
  headerRight?: (headerProps: object) => ReactNode
}

/** Parts of the navigation that other extensions provide. They set them when their code is loaded. */
export const additions: {
  /** Drawn on top of the main navigation, such as a floating button. */
  OverNavigation: ComponentType
  /** Returns the items that headers show to the left and right of their titles. */
  headerItems: () => HeaderItems
} = {
  OverNavigation: () => null,
  headerItems: () => ({}),
}
