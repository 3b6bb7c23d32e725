import type { ComponentType, ReactNode } from 'react'

export interface HeaderItems {
  headerLeft?: (headerProps: object) => ReactNode
  headerRight?: (headerProps: object) => ReactNode
}

/** Parts of the navigation that other extensions set when their code is loaded. */
export const additions: {
  /** A component over the main navigation, such as a floating button. */
  OverNavigation: ComponentType
  /** Returns the items that headers show to the left and right of their titles. */
  headerItems: () => HeaderItems
} = {
  OverNavigation: () => null,
  headerItems: () => ({}),
}
