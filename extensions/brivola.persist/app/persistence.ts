import { appState } from '@app/device/app-state'
import { storage } from '@app/device/storage'
import { createPersistence, priorities, setPriority } from '@app/framework'
import { getBuildConfig } from '@app/settings'
import type { StoreEnhancer } from 'redux'

const slices: Parameters<typeof createPersistence>[0]['slices'] = {}
const copies: string[] = []

/**
 * Sets which slices of the store are kept on the device. Those in `keptCopies` can be loaded from the server again. Must be
 * called before the store is created.
 */
export function keepSlices(kept: typeof slices, keptCopies: string[] = []) {
  Object.assign(slices, kept)
  copies.push(...keptCopies)
}

const persistence = createPersistence({
  storage,
  prefix: `app-${getBuildConfig().appId}:state.`,
  slices,
  copies,
})

export const enhancers: StoreEnhancer[] = [persistence.enhancer]

/** Writes all pending changes immediately, for example before a restart. */
export const flushStore = persistence.flush

export const makeRoom = persistence.makeRoom

/** Stops all writing until the app restarts. */
export const stopWriting = persistence.stop

/** Removes everything that is stored, and stops all writing until the app restarts. */
export const purgeStore = persistence.purge

let stopListening: (() => void) | undefined

/** Restores the stored state. Runs after the locale is resolved and before the first resource is requested. */
export const appWillMount = setPriority(async () => {
  await persistence.restore()
  stopListening = appState.on(state => {
    if (state !== 'active') void persistence.flush()
  })
}, priorities.STORE)

export const appWillUnmount = () => stopListening?.()
