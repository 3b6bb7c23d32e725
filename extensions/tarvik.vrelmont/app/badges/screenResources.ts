import type { Shortcut } from 'brivola.application/app/configuration/types'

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
