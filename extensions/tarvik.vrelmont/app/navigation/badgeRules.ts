import { ageOf } from '@app/device/clock'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import type { NavigationItem } from 'brivola.navigation/app/items/navigationItem'
import dayjs from 'dayjs'

export interface ResourceUpdate {
  resource: string
  changed?: boolean
  /** When the resource last changed. */
  timestamp?: string
}

type Items = Record<string, NavigationItem>

/**
 * Returns whether a resource has changed since the customer's last visit. If the time of the last visit is invalid, every change
 * counts as new.
 */
const isNews = ({ changed, timestamp }: Partial<ResourceUpdate> = {}, lastVisit: string) =>
  Boolean(changed) || (Boolean(timestamp) && (dayjs(timestamp).isAfter(lastVisit) || Number.isNaN(ageOf(Date.parse(lastVisit)))))

/**
 * Returns the state of the given shortcuts and of their children: whether they have a dot, and when the customer last opened
 * them.
 */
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

/** Returns the resources whose changes give a screen a dot. */
export const getScreenResources = (screen: unknown): string[] => resources.get(screen as string) ?? []

/** Returns the resources of all given shortcuts and those below them, without repetitions. */
export const collectResources = (shortcuts: Shortcut[] = []): string[] => [
  ...new Set(shortcuts.flatMap(({ screen, children }) => [...getScreenResources(screen), ...collectResources(children)])),
]
