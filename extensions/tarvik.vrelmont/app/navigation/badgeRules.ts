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

/** If the time of the last visit is invalid, every change counts as new. */
const hasChangedSince = ({ changed, timestamp }: Partial<ResourceUpdate> = {}, lastVisit: string) =>
  Boolean(changed) || (Boolean(timestamp) && (dayjs(timestamp).isAfter(lastVisit) || Number.isNaN(ageOf(Date.parse(lastVisit)))))

/** Returns for each shortcut and its children whether it has a badge, and when the customer last opened it. */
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
    const previous = stored[id] ?? {}
    Object.assign(items, below)
    if (!resources.length && !children.length) {
      items[id] = { ...previous, hasBadge: false }
      continue
    }
    const { timestamp } = previous
    const hasChanged =
      timestamp !== undefined &&
      resources.some(name =>
        hasChangedSince(
          updates.find(({ resource }) => resource === name),
          timestamp,
        ),
      )
    items[id] = {
      ...previous,
      hasBadge: hasChanged || Object.values(below).some(({ hasBadge }) => hasBadge),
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

/** Returns the resources that a screen shows. When one of them changes, the screen's shortcut gets a badge. */
export const getScreenResources = (screen: unknown): string[] => resources.get(screen as string) ?? []

/** Returns the resources that the shortcuts and their children show, such as "rewards". */
export const collectResources = (shortcuts: Shortcut[] = []): string[] => [
  ...new Set(shortcuts.flatMap(({ screen, children }) => [...getScreenResources(screen), ...collectResources(children)])),
]
