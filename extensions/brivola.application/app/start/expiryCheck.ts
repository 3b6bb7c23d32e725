import { appState } from '@app/device/app-state'
import { expireCollections } from '@app/resources'
import type { Store } from 'redux'

/** Marks lists whose time is over, now and on each return to the foreground. The result ends it. */
export function startExpiryCheck(store: Store): () => void {
  let last = 'active'
  store.dispatch(expireCollections())
  return appState.on(next => {
    if (next === 'active' && last !== 'active') store.dispatch(expireCollections())
    last = next
  })
}
