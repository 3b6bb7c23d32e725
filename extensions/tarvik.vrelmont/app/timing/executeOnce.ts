import { storage } from '@app/device/storage'

/** Calls the function the first time only, across all runs of the app. */
export async function executeOnce(key: string, task: () => void): Promise<void> {
  if ((await storage.getItem(key)) === '1') return
  storage.setItem(key, '1').catch(() => console.warn(`"${key}" could not be stored.`))
  task()
}
