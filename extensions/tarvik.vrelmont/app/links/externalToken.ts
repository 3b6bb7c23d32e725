import { getStore } from 'brivola.redux/app/store'
import { fetchExternalToken } from 'tarvik.auth/app/state/requests'
import { getExternalToken } from 'tarvik.auth/app/state/selectors'
import { WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER, withoutTokenPlaceholder } from './placeholders'

async function loadToken(): Promise<string | undefined> {
  const { dispatch, getState } = getStore()
  if (!getExternalToken(getState())) await dispatch(fetchExternalToken() as any)
  return getExternalToken(getState())
}

/** Puts the customer's token into an address that may have it. Without a token the parameter is left out. */
export async function fillExternalToken(url: string): Promise<string> {
  if (!url.includes(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER)) return url
  const token = await loadToken().catch(() => undefined)
  return token
    ? url.replaceAll(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER, () => encodeURIComponent(token))
    : withoutTokenPlaceholder(url)
}
