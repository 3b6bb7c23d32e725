import { Analytics, AnalyticsEvents, AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import { getCurrentRoute } from '../routing/container'

// Only these are reported. Other parameters may contain addresses with tokens, or text that the customer has typed.
const reported = ['title', 'screenId', 'bountyId', 'placeId', 'pageId', 'formId', 'analyticsPayload']

let lastName = ''

/** Reports the current screen to analytics, once until another one is shown. */
export function trackScreenVisit() {
  const route = getCurrentRoute()
  if (!route || route.name === lastName) return
  lastName = route.name
  const params = Object.fromEntries(Object.entries(route.params ?? {}).filter(([key]) => reported.includes(key)))
  AnalyticsManager.notify({ eventName: AnalyticsEvents.NAV_SCREEN_VIEW, payload: { canonicalName: route.name, params } })
  Analytics.trackScreenVisit(route.name, params)
}
