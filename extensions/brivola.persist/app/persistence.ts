import { appState } from '@app/device/app-state'
import { storage } from '@app/device/storage'
import { createPersistence, priorities, setPriority } from '@app/framework'
import { getBuildConfig } from '@app/settings'
import type { Middleware, StoreEnhancer } from 'redux'

const slices: Parameters<typeof createPersistence>[0]['slices'] = {}
const copies: string[] = []

/** Says what is kept, before there is a store, and what of it the server has, too. Nothing else is ever written. */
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
export const middleware: Middleware[] = []

/** Writes at once what has changed, as before a restart. */
export const flushStore = persistence.flush

export const makeRoom = persistence.makeRoom

/** Nothing is written any more until the app has restarted. */
export const stopWriting = persistence.stop

/** Removes all that is stored. Nothing is written any more until the app has restarted. */
export const purgeStore = persistence.purge

let stopListening: (() => void) | undefined

/** The locale is known by now, and no resource has been asked for yet. */
export const appWillMount = setPriority(async () => {
  await persistence.restore()
  stopListening = appState.on(state => {
    if (state !== 'active') void persistence.flush()
  })
}, priorities.STORE)

export const appWillUnmount = () => stopListening?.()
