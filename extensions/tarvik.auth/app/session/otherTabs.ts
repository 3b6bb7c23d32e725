import { onStoredElsewhere } from '@app/device/storage/otherTabs'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { restartApp } from 'brivola.application/app/state/actions'
import { stopWriting } from 'brivola.persist/app/persistence'
import { getStore } from 'brivola.redux/app/store'
import { getStorageKey, readToken } from './storedSession'

/** Who signs out in one tab of a browser is signed out in all. What this one holds of him is written nowhere any more. */
export const followOtherTabs = (): (() => void) =>
  onStoredElsewhere(getStorageKey(), text => {
    const { dispatch, getState } = getStore()
    const own = getAccessToken(getState())
    if (!own || readToken(text) === own) return
    stopWriting()
    dispatch(restartApp())
  })
