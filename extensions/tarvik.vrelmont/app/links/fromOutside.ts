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

/**
 * Parameters that screens display as if they were the client's own texts, such as "title", "instructions" and "emptyStateText".
 */
const isShown = (name: string) => /^(title|text|message|instructions)$|(Title|Text|Message|Instructions)$/.test(name)

const isPlain = (value: unknown): boolean => value === null || ['string', 'number', 'boolean'].includes(typeof value)

/**
 * Accepts plain values, such as ids, and lists of them. Screens load whole records, such as a reward with its price, from the
 * server instead.
 */
const isPlainOrList = (value: unknown) => (Array.isArray(value) ? value.every(isPlain) : isPlain(value))

const mayHandOver = ([name, value]: [string, unknown]): boolean =>
  !reserved.has(name) && !isHandler(name) && !isShown(name) && isPlainOrList(value)

/** Returns the parameters that a link, push message, web page or scanned code may pass to a screen. */
export const plainParams = (params: unknown): Params =>
  typeof params === 'object' && params !== null && !Array.isArray(params)
    ? Object.fromEntries(Object.entries(params).filter(mayHandOver))
    : {}

/** Fields that may hold records and lists. All others are texts or ids. */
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
 * Returns whether a payload from outside may open a screen. It may not open the steps of a login: they have no way back, one of
 * them signs in with any given token, and the phone sign-in could lead into another account.
 */
export const mayOpen = (screen?: string): boolean => !/^tarvik\.(auth|firebase-phone-auth|phone-auth)\./.test(screen ?? '')

export const isWebView = (screen = ''): boolean => screen.includes('web-view')

const webViewParams = ['url', 'showNavigationToolbar']

/**
 * Returns the parameters that a payload from outside may pass to a web view. Any other parameter could give the page the
 * customer's token, scripts or extra rights.
 */
export const plainWebViewParams = (params: unknown): Params =>
  Object.fromEntries(Object.entries(plainParams(params)).filter(([name]) => webViewParams.includes(name)))

/**
 * Where an address comes from: the client's settings, one of the client's texts (news, places, events and the like), or anybody
 * (a link, push message, inbox message, web page or scanned code).
 */
export type NamedBy = 'settings' | 'texts' | 'anybody'

// A symbol survives the copying of route parameters, and can't be part of a payload from outside.
const naming = Symbol('named by')

export const markAs = <Value extends object>(source: NamedBy, params: Value): Value => ({ ...params, [naming]: source })
export const markAsFromSettings = <Value extends object>(params: Value): Value => markAs('settings', params)

export const namedBy = (params: object): NamedBy => (params as { [naming]?: NamedBy })[naming] ?? 'anybody'
export const isFromSettings = (params: object): boolean => namedBy(params) === 'settings'
