import { storage } from '@app/device/storage'
import type { Result } from './types'

const key = 'dev.notifications'

/**
 * Push messages reach a browser in development bundles only, through a stand-in, and so does their permission.
 * This is its one state: the stand-in of `push` reads it with `checkNotifications`.
 */
export async function notificationState(): Promise<Result> {
  if (!process.env.EXPO_PUBLIC_DEV) return 'unavailable'
  if (globalThis.devDevice?.notifications === 'blocked') return 'blocked'
  return (await storage.getItem(key)) === 'granted' ? 'granted' : 'denied'
}

export async function askForNotifications(): Promise<Result> {
  if ((await notificationState()) === 'denied') await storage.setItem(key, 'granted')
  return notificationState()
}
