import { storage } from '@app/device/storage'
import { announceChange, type Dispatch, kindOf, reloadOnChange, type State } from '@app/resources'
import { fetchExternalToken } from 'brivola.application/app/customer/externalToken'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { getSession, readToken } from '../session/storedSession'
import { setAccessToken } from '../state/actions'
import { fetchAppSettings, fetchCustomUserFields, fetchExtensionSettings } from '../state/requests'
import { hasExternalTokenURL } from '../state/selectors'
import { sendStartRequests } from './startRequests'

/** Signs the customer in again if there is a stored session. */
export async function restoreSession(dispatch: Dispatch): Promise<void> {
  const token = readToken(await getSession().catch(() => null))
  if (token) dispatch(setAccessToken(token))
}

async function restoreCustomer(dispatch: Dispatch, getState: () => State) {
  await restoreSession(dispatch)
  if (!isAuthenticated(getState())) return
  await dispatch(sendStartRequests('customer'))
  if (!hasExternalTokenURL(getState())) return
  dispatch(fetchExternalToken()).catch(error => console.log('No token for web pages', kindOf(error)))
}

async function reloadAfterLanguageChange(dispatch: Dispatch) {
  const isNew = await storage.getItem('language_changed').catch(() => null)
  if (isNew === 'yes') dispatch(announceChange('language'))
  // Registered only now, because the start already loads this data in the new language. But the country may still change: the
  // customer's profile can name another one than the device.
  reloadOnChange('language', fetchExtensionSettings, fetchAppSettings, fetchCustomUserFields)
}

/** Loads everything that the app needs before it shows its screens. Never rejects. */
export const startUpWork = (dispatch: Dispatch, getState: () => State): Promise<unknown> =>
  Promise.all([dispatch(sendStartRequests('client')), restoreCustomer(dispatch, getState), reloadAfterLanguageChange(dispatch)])
