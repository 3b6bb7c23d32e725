import type { ReactNode } from 'react'

type HeaderItem = (headerProps: object) => ReactNode

/** What the client's settings put into every header. */
export const globalNavigationBarItems = (): { headerLeft?: HeaderItem; headerRight?: HeaderItem } => ({})
