import { onStoredElsewhere } from '@app/device/storage/otherTabs'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { restartApp } from 'brivola.application/app/state/actions'
import { stopWriting } from 'brivola.persist/app/persistence'
import { getStore } from 'brivola.redux/app/store'
import { getStorageKey, readToken } from './storedSession'

/** Who signs in or out in one tab of a browser does so in all. What this one holds is written nowhere any more. */
export const followOtherTabs = (): (() => void) =>
  onStoredElsewhere(getStorageKey(), text => {
    const { dispatch, getState } = getStore()
    if (readToken(text) === (getAccessToken(getState()) ?? '')) return
    stopWriting()
    dispatch(restartApp())
  })
