import { hasExtension } from '@app/framework'
import { getVrelSettings } from '@app/settings/selectors'
import { fetchExternalToken } from 'brivola.application/app/customer/externalToken'
import { getExternalToken, getUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { isWhitelisted, mayGetToken, type Whitelist } from './mayGetToken'

/** Filled by the web view when it loads the page. */
export const WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER = '{{externalToken}}'
/** The same for the dashboard of the client's staff. */
export const DASHBOARD_TOKEN = '{{dashboardToken}}'

const customField = /\{\{customUserField\.([a-zA-Z]+)\}\}/

/** A value that stands for the whole beginning of an address is taken as it is; inside an address it is encoded. */
const fill = (link: string, placeholder: RegExp | string, read: (key: string) => unknown) =>
  link.replace(placeholder, (match: string, key: string) => {
    const text = String(read(key) ?? '')
    return link.startsWith(match) ? text : encodeURIComponent(text)
  })

/** Fills in a custom field of the customer and the language of the app. */
export function resolveUrlPlaceholders(link?: string, user: Partial<UserProfile> = {}): string {
  if (!link || typeof link !== 'string') {
    console.warn(`A link text was expected, but a ${typeof link} was given.`)
    return ''
  }
  const state = getStore()?.getState()
  const fields = (Object.keys(user).length ? user : getUser(state))?.custom_fields ?? []
  const withFields = fill(link, customField, key => fields.find(field => field.key === key)?.value)
  return fill(withFields, '{{languageCode}}', () => selectors.getSelectedLocale(state))
}

export const addQueryParam = (link: string, name: string, value: string): string =>
  `${link}${link.includes('?') ? '&' : '?'}${name}=${value}`

/** An address that asks for the token under a name of its own stays as it is. */
export function addTokenPlaceholder(link: string, name = 'token'): string {
  if (link.includes(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER)) return link
  if (hasExtension('tarvik.web-view')) return addQueryParam(link, name, WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER)
  console.warn('tarvik.web-view extension is not loaded. Token-Placeholder will not be added.')
  return link
}

export const addTokenPlaceholderOnWhiteListMatch = (link: string, whitelist: Whitelist, name = 'token'): string =>
  isWhitelisted(link, whitelist) ? addTokenPlaceholder(link, name) : link

/** The address without its token parameter: for whoever may not get the token, and when there is none. */
export function withoutTokenPlaceholder(link: string): string {
  const clean = link
    .replace(/([?&])[^?&#=]*=\{\{externalToken\}\}(&|(?=#|$))/g, (_, before, after) => (after === '&' ? before : ''))
    .replaceAll(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER, '')
  // What stood around a placeholder may make up another one.
  return clean === link ? link : withoutTokenPlaceholder(clean)
}

/** The address as it leaves the app: of the customer it tells his language at most. */
export const withoutPlaceholders = (link: string): string =>
  withoutTokenPlaceholder(resolveUrlPlaceholders(link, { custom_fields: [] })).replace(/\{\{[^{}]*\}\}/g, '')

async function loadToken(): Promise<string | undefined> {
  const { dispatch, getState } = getStore()
  if (!getExternalToken(getState())) await dispatch(fetchExternalToken())
  return getExternalToken(getState())
}

/**
 * Puts the customer's token into an address that asks for it and may have it: one of the client's own settings, or one
 * that passes the test. Any other, and every one while there is no token, goes without the parameter.
 */
export async function fillExternalToken(url: string, isFromSettings = false): Promise<string> {
  if (!url.includes(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER)) return url
  const whitelist = getVrelSettings(getStore().getState(), 'loyalty')?.link_token_whitelist
  const mayHaveIt = isFromSettings || mayGetToken(url, whitelist)
  const token = mayHaveIt && (await loadToken().catch(() => undefined))
  return token
    ? url.replaceAll(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER, () => encodeURIComponent(token))
    : withoutTokenPlaceholder(url)
}
