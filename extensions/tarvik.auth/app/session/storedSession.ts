import { platform } from '@app/device/platform'
import { secureStore } from '@app/device/secure-store'
import { storage } from '@app/device/storage'
import { getBuildConfig } from '@app/settings'
import { ext } from '../names'

const storageKey = `app-${getBuildConfig().appId}:${ext()}.session`

let memory = ''
let changed = false
// Reads and writes run one after the other, so that a read never returns an outdated session.
let lastStep: Promise<unknown> = platform.browser ? Promise.resolve() : prepareSecureSession()

/** If the entry can't be removed, overwrites it, so that the next app start doesn't sign the customer in again. */
const removeSession = () => secureStore.remove(storageKey).catch(() => secureStore.set(storageKey, ''))

async function prepareSecureSession() {
  // The keychain may still contain the session of a deleted app. In a new installation, the storage is empty.
  if (!(await storage.getAllKeys()).length) {
    await removeSession()
    await storage.setItem('installed', '1')
  }
  // The app that this one replaces stored the session unencrypted.
  const old = await storage.getItem(storageKey)
  if (!old) return
  const session = JSON.stringify({ access_token: readToken(old), isFromFormerApp: true })
  // On phones whose keychain is broken, the unencrypted session stays, and each start uses it.
  if (!changed) memory = session
  await secureStore.set(storageKey, session)
  await storage.removeItem(storageKey)
}

function afterLastStep<T>(step: () => Promise<T>): Promise<T> {
  const result = lastStep.then(step, step)
  lastStep = result.catch(() => {})
  return result
}

/** Also removes a session that couldn't be moved to the keychain. Otherwise, the next start would use it again. */
const replaceSession = (replace: () => Promise<void>): Promise<void> =>
  afterLastStep(async () => {
    await Promise.all([replace(), platform.browser ? undefined : storage.removeItem(storageKey)])
  })

export const getStorageKey = () => storageKey

/** Returns an empty record if the session is damaged. */
function parse(text?: string | null): { access_token?: unknown; isFromFormerApp?: unknown } {
  try {
    return Object(JSON.parse(text || '{}'))
  } catch {
    console.warn('Cannot parse session')
    return {}
  }
}

/** Returns the token of a stored session, or an empty string if the session is damaged. */
export function readToken(text?: string | null): string {
  const { access_token: token } = parse(text)
  return typeof token === 'string' ? token : ''
}

/** `text` is the JSON of `{access_token}`. */
export function saveSession(text: string): Promise<void> {
  memory = text
  changed = true
  return replaceSession(() => secureStore.set(storageKey, text))
}

export function clearSession(): Promise<void> {
  memory = ''
  changed = true
  return replaceSession(removeSession)
}

export async function getSession(): Promise<string | undefined> {
  if (memory) return memory
  const stored = await afterLastStep(async () => memory || secureStore.get(storageKey))
  return memory || stored || undefined
}

/** Returns whether the customer signed in with the app that this one replaces, and has stayed signed in since. */
export const isSessionOfFormerApp = async (): Promise<boolean> => parse(await getSession()).isFromFormerApp === true

// The app's start needs the session several times, so it is kept in memory.
afterLastStep(async () => {
  const stored = await secureStore.get(storageKey)
  if (!changed) memory ||= stored ?? ''
}).catch(() => {})
