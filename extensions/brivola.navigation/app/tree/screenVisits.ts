import { Analytics, AnalyticsEvents, AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import { getCurrentRoute } from '../routing/container'

// Only these parameters are reported. Others may contain URLs with tokens, or text that the customer has typed.
const reported = ['title', 'screenId', 'bountyId', 'placeId', 'pageId', 'formId', 'analyticsPayload']

let lastName = ''

/** Reports the current screen to analytics, unless it was also the last one reported. */
export function trackScreenVisit() {
  const route = getCurrentRoute()
  if (!route || route.name === lastName) return
  lastName = route.name
  const params = Object.fromEntries(Object.entries(route.params ?? {}).filter(([key]) => reported.includes(key)))
  AnalyticsManager.notify({ eventName: AnalyticsEvents.NAV_SCREEN_VIEW, payload: { canonicalName: route.name, params } })
  Analytics.trackScreenVisit(route.name, params)
}
