import { Analytics, AnalyticsEvents, AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import { getCurrentRoute } from '../routing/container'

// Other parameters may hold addresses with tokens or what a customer typed.
const reported = ['title', 'screenId', 'bountyId', 'placeId', 'pageId', 'formId', 'analyticsPayload']

let lastName = ''

/** Tells analytics about the shown screen, once until another one shows. */
export function trackScreenVisit() {
  const route = getCurrentRoute()
  if (!route || route.name === lastName) return
  lastName = route.name
  const params = Object.fromEntries(Object.entries(route.params ?? {}).filter(([key]) => reported.includes(key)))
  AnalyticsManager.notify({ eventName: AnalyticsEvents.NAV_SCREEN_VIEW, payload: { canonicalName: route.name, params } })
  Analytics.trackScreenVisit(route.name, params)
}
