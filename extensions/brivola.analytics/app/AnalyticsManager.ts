import { getExtension } from '@app/framework'
import { type AnyRecord, kindOf } from '@app/resources'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'

export const AnalyticsEvents = {
  NAV_TAB_ITEM_CLICK: 'nav_tab_item_click',
  NAV_SUB_ITEM_CLICK: 'nav_sub_item_click',
  NAV_SCREEN_VIEW: 'nav_screen_view',
  REWARD_ACTIVATE_ALL_CLICK: 'reward_activate_all_click',
  REWARD_ACTIVATE_CLICK: 'reward_activate_click',
  REWARD_DEACTIVATE_CLICK: 'reward_deactivate_click',
  BANNER_SLIDE_VIEW: 'banner_slide_view',
  BANNER_SLIDE_CLICK: 'banner_slide_click',
  WEBVIEW_PAGE_VIEW: 'webview_page_view',
  COMPONENT_VISITED: 'component_visited',
  USER_REGISTERED: 'registration',
}

export interface AnalyticsEvent {
  eventName: string
  payload?: AnyRecord
}
type Observer = (event: AnalyticsEvent) => void

let observers: Observer[] = []

export const resolveIdFromParams = (params?: { bountyId?: unknown }) => params?.bountyId ?? ''

export function normalizeEventData({ eventName, payload = {} }: AnalyticsEvent): AnalyticsEvent {
  const id = eventName === AnalyticsEvents.NAV_SCREEN_VIEW && resolveIdFromParams(payload.params)
  if (id) payload.id = id
  payload.countryCode ||= getCurrentCountry()
  return { eventName, payload }
}

/** Passes events to observers, which only optional analytics extensions register. Without observers, nothing happens. */
export const AnalyticsManager = {
  addObserver(observer: Observer) {
    observers = [...observers, observer]
  },
  removeObserver(observer: Observer) {
    observers = observers.filter(other => other !== observer)
  },
  notify(event: AnalyticsEvent) {
    if (!observers.length) return
    const normalized = normalizeEventData(event)
    for (const observer of observers) {
      try {
        observer(normalized)
      } catch (error) {
        console.warn(`An analytics observer failed at "${event.eventName}":`, kindOf(error))
      }
    }
  },
}

interface AnalyticsExtension {
  trackScreenVisit?(name: string, params: object): void
}

export const Analytics = {
  trackScreenVisit: (name: string, params: object) =>
    getExtension<AnalyticsExtension>('tarvik.app-analytics')?.trackScreenVisit?.(name, params),
}
