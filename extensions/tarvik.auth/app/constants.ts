/** The stack that holds every screen of every extension. */
export const NAV_APP_SCREENS_STACK = 'ALL_SCREENS_STACK'

/** The profile attributes that live inside the profile's `address`. */
export const ADDRESS_FIELDS = ['street', 'street_number', 'city', 'city_code', 'country', 'state'] as const
