import { isRecord } from '@app/resources'
import type { DeepLinkPayload } from './payload'

type Params = Record<string, unknown>

/** Parameters that decide what a screen may do or which functions it calls. Links, push messages and web pages can't set them. */
const reserved = new Set([
  'ignoreLoginProtection',
  'canGoBack',
  'key',
  'previousRoute',
  'shortcut',
  'screenSettings',
  'screen',
  'params',
  'initial',
  'model',
  'instanceData',
  'event',
  'article',
  'nextArticle',
  'openArticle',
  'post',
  '__proto__',
  'constructor',
  'prototype',
])

const isHandler = (name: string) => /^on[A-Z]/.test(name)

/** Matches parameters that screens show, such as "title". With them, a link could make the app show a false message. */
const isDisplayed = (name: string) => /^(title|text|message|instructions)$|(Title|Text|Message|Instructions)$/.test(name)

const isPlain = (value: unknown): boolean => value === null || ['string', 'number', 'boolean'].includes(typeof value)

/** Accepts plain values, such as ids, and lists of them. Rejects records: a link could contain a reward with a false price. */
const isPlainOrList = (value: unknown) => (Array.isArray(value) ? value.every(isPlain) : isPlain(value))

const mayPass = ([name, value]: [string, unknown]): boolean =>
  !reserved.has(name) && !isHandler(name) && !isDisplayed(name) && isPlainOrList(value)

/** Returns the parameters that a link, push message, web page or scanned code may pass to a screen. */
export const plainParams = (params: unknown): Params =>
  isRecord(params) ? Object.fromEntries(Object.entries(params).filter(mayPass)) : {}

/** Fields that may hold records and lists. All others are strings or ids. */
const structured = ['props', 'child_props', 'shortcut_ids', 'child_shortcut_ids', 'refresh_resources']
const isId = (name: string) => name.endsWith('_id')

/** Drops fields of the wrong type, because screens and dialogs display them without checking. */
export const plainPayload = (payload: DeepLinkPayload): DeepLinkPayload =>
  Object.fromEntries(
    Object.entries(payload)
      .filter(([name, value]) => structured.includes(name) || ['string', 'number'].includes(typeof value))
      .map(([name, value]) => [name, typeof value === 'number' && !isId(name) ? String(value) : value]),
  )

/**
 * Returns whether a link or push message may open a screen. Login screens are excluded: an attacker could sign the customer in
 * to another account. So are the introduction and the notice about a missing connection, which only the app itself can open.
 */
export const mayOpen = (screen?: string): boolean =>
  !/^tarvik\.(auth|firebase-phone-auth|phone-auth|vrelmont)\./.test(screen ?? '')

export const isWebView = (screen = ''): boolean => screen.includes('web-view')

const webViewParams = ['url', 'showNavigationToolbar']

/**
 * Returns the parameters that a link or push message may pass to a web view. Any other parameter could give the page the
 * customer's token, scripts or extra rights.
 */
export const plainWebViewParams = (params: unknown): Params =>
  Object.fromEntries(Object.entries(plainParams(params)).filter(([name]) => webViewParams.includes(name)))

/**
 * The source of a web address: the client's settings, one of the client's texts (news, places, events and the like), or anybody
 * (a link, push message, inbox message, web page or scanned code). It decides how far the app trusts the address.
 */
export type AddressSource = 'settings' | 'texts' | 'anybody'

/** Route parameters store the source of their web address under this key. Links can't set it, because it is a symbol. */
const sourceKey = Symbol('address source')

export const markAsFrom = <Value extends object>(source: AddressSource, params: Value): Value => ({
  ...params,
  [sourceKey]: source,
})
export const markAsFromSettings = <Value extends object>(params: Value): Value => markAsFrom('settings', params)

export const markedSource = (params: object): AddressSource => (params as { [sourceKey]?: AddressSource })[sourceKey] ?? 'anybody'
export const isFromSettings = (params: object): boolean => markedSource(params) === 'settings'
