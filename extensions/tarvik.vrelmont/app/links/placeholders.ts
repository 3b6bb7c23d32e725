import { safeUrl } from '@app/device/links'
import { hasExtension } from '@app/framework'
import type { AnyValue } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { fetchExternalToken } from 'brivola.application/app/customer/externalToken'
import { getExternalToken, getUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { isWhitelisted, mayGetToken, type Whitelist } from './mayGetToken'

/** Stands for the customer's token, which is filled in when the page is opened. */
export const WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER = '{{externalToken}}'
/** Stands for the token of the staff's dashboard. */
export const DASHBOARD_TOKEN = '{{dashboardToken}}'

const customField = /\{\{customUserField\.([a-zA-Z]+)\}\}/

/** Replaces a placeholder with its encoded value. At the start of a link, the value is a web address, so it isn't encoded. */
const fill = (link: string, placeholder: RegExp | string, read: (key: string) => unknown) =>
  link.replace(placeholder, (match: string, key: string) => {
    const text = String(read(key) ?? '')
    return link.startsWith(match) ? text : encodeURIComponent(text)
  })

/** Fills the app's language into a link. */
export const withLanguage = (link: string): string =>
  fill(link, '{{languageCode}}', () => selectors.getSelectedLocale(getStore().getState()))

/** Fills the customer's custom fields and the app's language into a link. */
export function resolveUrlPlaceholders(link?: string, user: Partial<UserProfile> = {}): string {
  if (!link || typeof link !== 'string') {
    console.warn(`A link text was expected, but a ${typeof link} was given.`)
    return ''
  }
  const state = getStore()?.getState()
  const customer = Object.keys(user).length ? user : getUser(state)
  const withFields = fill(link, customField, name => {
    const value: AnyValue = readCustomField(customer, name)
    // The server sends the customer's place as a record.
    return value?.id ?? value
  })
  return withLanguage(withFields)
}

/** Adds a parameter before a fragment such as "#menu". A fragment such as "#/menu" is a route, which has parameters of its own. */
export function addQueryParam(link: string, name: string, value: string): string {
  const end = link.search(/#(?![/!])|$/)
  const address = link.slice(0, end)
  const separator = /\?[^#]*$/.test(address) ? '&' : '?'
  return `${address}${separator}${name}=${value}${link.slice(end)}`
}

/** Adds the token placeholder as a parameter, unless the address already has one. */
export function addTokenPlaceholder(link: string, name = 'token'): string {
  if (link.includes(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER)) return link
  if (hasExtension('tarvik.web-view')) return addQueryParam(link, name, WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER)
  console.warn('tarvik.web-view extension is not loaded. Token-Placeholder will not be added.')
  return link
}

export const addTokenPlaceholderOnWhiteListMatch = (link: string, whitelist: Whitelist, name = 'token'): string =>
  isWhitelisted(link, whitelist) ? addTokenPlaceholder(link, name) : link

/** Removes the token's parameter from an address, for example if the page isn't allowed to get the token. */
export function withoutTokenPlaceholder(link: string): string {
  const clean = link
    .replace(/([?&])[^?&#=]*=\{\{externalToken\}\}(&|(?=#|$))/g, (_, before, after) => (after === '&' ? before : ''))
    .replaceAll(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER, '')
  // Repeats, because the texts around a removed placeholder may form a new one.
  return clean === link ? link : withoutTokenPlaceholder(clean)
}

/** Fills in the language, and removes all other placeholders except the token's. */
export const withoutProfileData = (link: string): string =>
  resolveUrlPlaceholders(link, { custom_fields: [] }).replace(/\{\{(?!externalToken\}\})[^{}]*\}\}/g, '')

/** For links that open outside the app: fills in the language, and removes all other placeholders. */
export const withoutPlaceholders = (link: string): string => withoutTokenPlaceholder(withoutProfileData(link))

async function loadToken(): Promise<string | undefined> {
  const { dispatch, getState } = getStore()
  if (!getExternalToken(getState())) await dispatch(fetchExternalToken())
  return getExternalToken(getState())
}

/**
 * Replaces the token placeholder in an address with the customer's token, if the address comes from the client's settings or
 * passes `mayGetToken`. Otherwise, and if there is no token, the parameter is removed.
 */
export async function fillExternalToken(url: string, isFromSettings = false): Promise<string> {
  if (!url.includes(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER)) return url
  const whitelist = getVrelSettings(getStore().getState(), 'loyalty')?.link_token_whitelist
  // Checks the address as `openUrl` will open it: without control characters, ".\u0001." is "..".
  const mayHaveIt = isFromSettings || mayGetToken(safeUrl(url) ?? '', whitelist)
  const token = mayHaveIt && (await loadToken().catch(() => undefined))
  return token
    ? url.replaceAll(WEBVIEW_TOKEN_PASS_QUERY_PLACEHOLDER, () => encodeURIComponent(token))
    : withoutTokenPlaceholder(url)
}
