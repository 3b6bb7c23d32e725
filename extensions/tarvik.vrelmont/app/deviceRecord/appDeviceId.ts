import { randomId } from '@app/device/crypto'
import { storage } from '@app/device/storage'

const KEY = 'app_device_id'
let pending: Promise<string> | undefined

async function readOrCreate(): Promise<string> {
  const stored = await storage.getItem(KEY)
  if (stored) return stored
  const id = randomId()
  await storage.setItem(KEY, id)
  return id
}

/** One id for each installation; calls that overlap share it. */
export function getAppDeviceId(): Promise<string> {
  pending ??= readOrCreate().finally(() => {
    pending = undefined
  })
  return pending
}
