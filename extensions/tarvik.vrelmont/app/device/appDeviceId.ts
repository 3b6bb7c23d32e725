import { randomId } from '@app/device/crypto'
import { storage } from '@app/device/storage'
import { oneAtATime } from '../requests/oneAtATime'

const KEY = 'app_device_id'

/** One id for each installation; calls that overlap share it. */
export const getAppDeviceId = (): Promise<string> =>
  oneAtATime(KEY, async () => {
    const stored = await storage.getItem(KEY)
    if (stored) return stored
    const id = randomId()
    await storage.setItem(KEY, id)
    return id
  })
