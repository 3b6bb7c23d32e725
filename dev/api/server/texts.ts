import * as usual from '@app/settings/build/addresses'
import { type Context, requestedLanguage } from './request'

/** A text, or its translations by language. `{{pointNamePlural}}` is replaced with the client's name for points. */
export type Text = string | { de: string; [language: string]: string }

const isTranslated = (value: object): value is Record<string, string> =>
  'de' in value && Object.entries(value).every(([key, text]) => /^[a-z]{2}$/.test(key) && typeof text === 'string')

/** Replaces translations with the text in the requested language, or German if it is missing. */
export function inLanguage(value: unknown, language: string): unknown {
  if (Array.isArray(value)) return value.map(entry => inLanguage(entry, language))
  if (!value || typeof value !== 'object') return value
  if (isTranslated(value)) return value[language] ?? value.de
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, inLanguage(entry, language)]))
}

const usualOrigins = new RegExp(`(${usual.api}|${usual.outside})(?!\\d)`, 'g')

/**
 * Puts the request's host into all addresses and paths such as "/media/…", so that they work in browsers, emulators and phones.
 */
export function withRealAddresses(c: Context, json: string): string {
  const { api, outside } = originsOf(c)
  return (
    json
      .replace(/("|(?:src|href)=\\")\/(?=(?:media|pages|app)\/)/g, `$1${usual.api}/`)
      // The request's own port may begin with the usual port, such as 41803 with 4180.
      .replace(usualOrigins, origin => (origin === usual.api ? api : outside))
  )
}

/** Replaces placeholders with the client's name for points. */
export const withPointNames = (c: Context, json: string): string =>
  json.replace(/{{pointName(Singular|Plural)}}/g, (_, form: 'Singular' | 'Plural') =>
    JSON.stringify(String(inLanguage(c.get('pointNames')[form], requestedLanguage(c)))).slice(1, -1),
  )

export function originsOf(c: Context) {
  const { hostname } = new URL(c.req.url)
  const { api, outside } = c.get('ports')
  return { api: `http://${hostname}:${api}`, outside: `http://${hostname}:${outside}` }
}
