import { platform } from '@app/device/platform'
import { storage } from '@app/device/storage'
import { getBuildConfig } from '@app/settings'

/** A browser keeps the values of all apps of a host together; on phones each has a store of its own. */
const ownKey = (key: string) => (platform.browser ? `app-${getBuildConfig().appId}:${key}` : key)

export const setOwnItem = (key: string, value: string): Promise<void> => storage.setItem(ownKey(key), value)

export async function getOwnItem(key: string): Promise<string | null> {
  const own = await storage.getItem(ownKey(key))
  if (own !== null || ownKey(key) === key) return own
  // Former releases kept it without the app's id.
  const former = await storage.getItem(key)
  if (former !== null) {
    await setOwnItem(key, former).then(
      () => storage.removeItem(key),
      () => undefined,
    )
  }
  return former
}
