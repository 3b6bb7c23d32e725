import { getBuildConfig } from '@app/client'

const { serverApiEndpoint, dashboardBaseUrl } = getBuildConfig()

export const BASE_URL = serverApiEndpoint
export const DASHBOARD_BASE_URL = dashboardBaseUrl
export const API_ENDPOINT = `${serverApiEndpoint}/api/v1`
export const API_ENDPOINT_V2 = `${serverApiEndpoint}/api/v2`

/** The stack that holds every screen of every extension. */
export const NAV_APP_SCREENS_STACK = 'ALL_SCREENS_STACK'

/** The profile attributes that live inside the profile's `address`. */
export const ADDRESS_FIELDS = ['street', 'street_number', 'city', 'city_code', 'country', 'state'] as const
