import { randomId } from '@app/device/crypto'
import { secureStore } from '@app/device/secure-store'
import { kindOf } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { getUser, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'

const STORAGE_KEY = 'device_user'
const uuid = /^[0-9a-f]{8}-[0-9a-f]{4}-[1-5][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/i
const nilUuid = /^0{8}-0{4}-0{4}-0{4}-0{12}$/

/** `username` is the client's name, and `password` the id of this device's account. */
interface KeychainEntry {
  username: string
  password: string
}

let pending: Promise<string | undefined> | undefined

export const validateUuid = (value: unknown): value is string =>
  typeof value === 'string' && (uuid.test(value) || nilUuid.test(value))

function parse(text: string | null): Partial<KeychainEntry> {
  try {
    return JSON.parse(text ?? '{}') ?? {}
  } catch {
    return {}
  }
}

async function readOrCreate(): Promise<string | undefined> {
  const username = getBuildConfig().clientSlug
  try {
    const stored = parse(await secureStore.get(STORAGE_KEY))
    if (stored.username === username && validateUuid(stored.password)) return stored.password
    const password = randomId()
    await secureStore.set(STORAGE_KEY, JSON.stringify({ username, password } satisfies KeychainEntry))
    return password
  } catch (error) {
    console.warn("Keychain couldn't be accessed!", kindOf(error))
    pending = undefined
    return undefined
  }
}

/** Returns the same id for every call, even for simultaneous ones. Undefined if the secure store can't be used. */
export function createDeviceUserId(): Promise<string | undefined> {
  pending ??= readOrCreate()
  return pending
}

/** Removes the id, so that the next customer on this device gets a new one. */
export async function resetDeviceUserId(): Promise<void> {
  await secureStore.remove(STORAGE_KEY)
  pending = undefined
}

/** Gives the device a new id. Used when the old id would open the account of a registered customer. */
export async function renewDeviceUserId(): Promise<string | undefined> {
  await resetDeviceUserId()
  return createDeviceUserId()
}

/** Returns whether the customer uses an account that was created for this device only. */
export function useIsDeviceUser(): { isDeviceUser: boolean } {
  return { isDeviceUser: useSelector(state => isDeviceUser(getUser(state))) }
}
