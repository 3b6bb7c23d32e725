import { ageOf } from '@app/device/clock'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import type { NavigationItem } from 'brivola.navigation/app/items/navigationItem'
import dayjs from 'dayjs'

export interface ResourceUpdate {
  resource: string
  changed?: boolean
  /** The last change. */
  timestamp?: string
}

type Items = Record<string, NavigationItem>

/** What has changed since the last visit. Where nobody knows when that was, the customer had better look. */
const isNews = ({ changed, timestamp }: Partial<ResourceUpdate> = {}, lastVisit: string) =>
  Boolean(changed) || (Boolean(timestamp) && (dayjs(timestamp).isAfter(lastVisit) || Number.isNaN(ageOf(Date.parse(lastVisit)))))

/** The entries of the shortcuts and of everything below them: who has news, and since when he was last looked at. */
export function buildNavigationItems(
  shortcuts: Shortcut[],
  stored: Items,
  updates: ResourceUpdate[],
  parentShortcutId = '',
  now = new Date().toISOString(),
): Items {
  const items: Items = {}
  for (const { id, screen, children = [] } of shortcuts) {
    const below = buildNavigationItems(children, stored, updates, id, now)
    const resources = getScreenResources(screen)
    const former = stored[id] ?? {}
    Object.assign(items, below)
    if (!resources.length && !children.length) {
      items[id] = { ...former, hasBadge: false }
      continue
    }
    const { timestamp } = former
    const hasOwnNews =
      timestamp !== undefined &&
      resources.some(name =>
        isNews(
          updates.find(({ resource }) => resource === name),
          timestamp,
        ),
      )
    items[id] = {
      ...former,
      hasBadge: hasOwnNews || Object.values(below).some(({ hasBadge }) => hasBadge),
      parentShortcutId,
      childrens: Object.keys(below),
      timestamp: timestamp ?? now,
    }
  }
  return items
}

const resources = new Map([
  ['tarvik.vostrel.CouponGridScreen', ['rewards']],
  ['tarvik.messaging-center.MessageList', ['messages']],
])

/** What the server must have news of for a screen to get a dot. */
export const getScreenResources = (screen: unknown): string[] => resources.get(screen as string) ?? []

/** Every such resource below the given shortcuts, each once. */
export const collectResources = (shortcuts: Shortcut[] = []): string[] => [
  ...new Set(shortcuts.flatMap(({ screen, children }) => [...getScreenResources(screen), ...collectResources(children)])),
]
