import { platform } from '@app/device/platform'
import { storage } from '@app/device/storage'
import { getBuildConfig } from '@app/settings'

/** In browsers, adds the app's id to the key, because all clients' apps on the same host share one storage. */
const ownKey = (key: string) => (platform.browser ? `app-${getBuildConfig().appId}:${key}` : key)

export const setOwnItem = (key: string, value: string): Promise<void> => storage.setItem(ownKey(key), value)

export async function getOwnItem(key: string): Promise<string | null> {
  const own = await storage.getItem(ownKey(key))
  if (own !== null || ownKey(key) === key) return own
  // Releases before 26 December 2026 stored the value without the app's id.
  const former = await storage.getItem(key)
  if (former !== null) {
    await setOwnItem(key, former).then(
      () => storage.removeItem(key),
      () => undefined,
    )
  }
  return former
}
