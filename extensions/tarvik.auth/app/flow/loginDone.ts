/*
 * Starts the work that follows a login: a token for web pages, the question about push messages
 * and the country lookup. It runs only with the messaging extension, and dispatches straight to
 * the store.
 */
import { getExtension } from '@app/framework'
import type { Dispatch } from '@app/resources'
import { getStore } from 'brivola.redux/app/store'
import { resolveCountryInfo } from '../country/countryInfo'
import { fetchExternalToken } from '../state/requests'
import { hasExternalTokenURL } from '../state/selectors'

type MessagingCenter = { requestPushPermission?(): (dispatch: Dispatch, getState: () => any) => unknown }

/** What follows a login once the customer is in. Nobody waits for it. */
export function onLoginDone() {
  const messagingCenter = getExtension<MessagingCenter>('tarvik.messaging-center')
  if (!messagingCenter) return
  const { dispatch, getState } = getStore()
  // No caller gets this promise, so its failure is caught here.
  if (hasExternalTokenURL(getState())) dispatch(fetchExternalToken()).catch(() => console.warn('No token for web pages.'))
  const askForPush = messagingCenter.requestPushPermission?.()
  if (askForPush) dispatch(askForPush)
  resolveCountryInfo()
}
