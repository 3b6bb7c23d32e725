/** The stack that holds every screen of every extension. */
export const NAV_APP_SCREENS_STACK = 'ALL_SCREENS_STACK'
