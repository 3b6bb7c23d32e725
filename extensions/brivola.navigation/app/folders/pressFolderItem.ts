import type { Shortcut } from 'brivola.application/app/configuration/types'
import { AnalyticsEvents, AnalyticsManager } from 'tarvik.vrelmont/app/analytics/AnalyticsManager'
import { pressShortcut } from '../navigators/pressShortcut'

export function pressFolderItem(shortcut: Shortcut) {
  const { id, canonicalName, title } = shortcut
  AnalyticsManager.notify({ eventName: AnalyticsEvents.NAV_SUB_ITEM_CLICK, payload: { id, canonicalName, title } })
  pressShortcut(shortcut)
}
