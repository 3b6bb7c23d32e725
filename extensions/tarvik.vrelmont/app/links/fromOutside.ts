import type { DeepLinkPayload } from './payload'

type Params = Record<string, unknown>

/** Route parameters that decide what a screen may do or call: nobody outside may set them. */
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

/** Screens show these as the client's own words: "title", "instructions", "emptyStateText" and the like. */
const isShown = (name: string) => /^(title|text|message|instructions)$|(Title|Text|Message|Instructions)$/.test(name)

const isPlain = (value: unknown): boolean => value === null || ['string', 'number', 'boolean'].includes(typeof value)

/** Ids and plain values. A whole record, such as a reward with a price of its own, is what the screen reads from the server. */
const isPlainOrList = (value: unknown) => (Array.isArray(value) ? value.every(isPlain) : isPlain(value))

const mayHandOver = ([name, value]: [string, unknown]): boolean =>
  !reserved.has(name) && !isHandler(name) && !isShown(name) && isPlainOrList(value)

/** What a link, a push message, a web page or a scanned code may hand to a screen. */
export const plainParams = (params: unknown): Params =>
  typeof params === 'object' && params !== null && !Array.isArray(params)
    ? Object.fromEntries(Object.entries(params).filter(mayHandOver))
    : {}

/** These may hold records and lists; everything else in a payload is a text or an id. */
const structured = ['props', 'child_props', 'shortcut_ids', 'child_shortcut_ids', 'refresh_resources']
const isId = (name: string) => name.endsWith('_id')

/** A payload without what screens and dialogs could not draw: they take its fields as they are. */
export const plainPayload = (payload: DeepLinkPayload): DeepLinkPayload =>
  Object.fromEntries(
    Object.entries(payload)
      .filter(([name, value]) => structured.includes(name) || ['string', 'number'].includes(typeof value))
      .map(([name, value]) => [name, typeof value === 'number' && !isId(name) ? String(value) : value]),
  )

/**
 * The screens between the login and the app know no way back, one of them signs in with whatever token it is given, and the
 * sign-in by phone would take a customer into another account: only the app itself opens them.
 */
export const mayOpen = (screen?: string): boolean => !/^tarvik\.(auth|firebase-phone-auth|phone-auth)\./.test(screen ?? '')

export const isWebView = (screen = ''): boolean => screen.includes('web-view')

const webViewParams = ['url', 'showNavigationToolbar']

/** A web view takes only these from outside: the others give pages the token, scripts or rights. */
export const plainWebViewParams = (params: unknown): Params =>
  Object.fromEntries(Object.entries(plainParams(params)).filter(([name]) => webViewParams.includes(name)))

/**
 * Who has named an address: the client in his settings, the client in a text of his (news, places, events and the like), or
 * anybody (a link, a push message, an inbox message, a web page, a scanned code).
 */
export type NamedBy = 'settings' | 'texts' | 'anybody'

// Survives the copying of route parameters, and no text from outside can hold it.
const naming = Symbol('named by')

export const markAs = <Value extends object>(source: NamedBy, params: Value): Value => ({ ...params, [naming]: source })
export const markAsFromSettings = <Value extends object>(params: Value): Value => markAs('settings', params)

export const namedBy = (params: object): NamedBy => (params as { [naming]?: NamedBy })[naming] ?? 'anybody'
export const isFromSettings = (params: object): boolean => namedBy(params) === 'settings'
