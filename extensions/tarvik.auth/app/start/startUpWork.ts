import { storage } from '@app/device/storage'
import { changed, type Dispatch, kindOf, type State } from '@app/resources'
import { fetchExternalToken } from 'brivola.application/app/customer/externalToken'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { fetchCustomUserFields } from '../state/requests'
import { hasExternalTokenURL } from '../state/selectors'
import { loadSettings } from './needed'
import { refreshAccessToken, refreshUser } from './restoreSession'

async function restoreCustomer(dispatch: Dispatch, getState: () => State) {
  try {
    await refreshAccessToken(dispatch)
    await refreshUser(dispatch, getState)
  } catch (error) {
    console.debug('refresh user thrown error', kindOf(error))
  }
  if (hasExternalTokenURL(getState()) && isAuthenticated(getState())) {
    dispatch(fetchExternalToken()).catch(error => console.log('No token for web pages', kindOf(error)))
  }
}

const loadCustomFields = (dispatch: Dispatch) =>
  dispatch(fetchCustomUserFields()).catch(error => console.log('Could not fetch custom user fields', kindOf(error)))

async function forgetFormerLanguage(dispatch: Dispatch) {
  const isNew = await storage.getItem('language_changed').catch(() => null)
  if (isNew === 'yes') dispatch(changed('language'))
}

/** All that the app needs before it shows its screens, at the same time. Never rejects. */
export const startUpWork = (dispatch: Dispatch, getState: () => State): Promise<unknown> =>
  Promise.all([
    dispatch(loadSettings(true)),
    restoreCustomer(dispatch, getState),
    loadCustomFields(dispatch),
    forgetFormerLanguage(dispatch),
  ])
