import type { DynamicLinks } from './types'

/** The public service for links that survive an installation has ended; another one would be put in here. */
export const dynamicLinks: DynamicLinks = { initial: async () => null, on: () => () => {} }
