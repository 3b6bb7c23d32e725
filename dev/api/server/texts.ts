import * as usual from '@app/settings/build/addresses'
import { type Ask, askedLanguage } from './asking'

/** A text, or the same text by language. `{{pointNamePlural}}` stands for what the client calls his points. */
export type Text = string | { de: string; [language: string]: string }

const isTranslated = (value: object): value is Record<string, string> =>
  'de' in value && Object.entries(value).every(([key, text]) => /^[a-z]{2}$/.test(key) && typeof text === 'string')

/** Texts may be records by language, German among them: the asked one is chosen, else German. */
export function inLanguage(value: unknown, language: string): unknown {
  if (Array.isArray(value)) return value.map(entry => inLanguage(entry, language))
  if (!value || typeof value !== 'object') return value
  if (isTranslated(value)) return value[language] ?? value.de
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, inLanguage(entry, language)]))
}

/**
 * Addresses of the sample data begin with "/", those of the configuration document with the build's servers. They get the
 * host that was asked, so that a browser, an emulator and a phone can all follow them.
 */
export function withRealAddresses(c: Ask, json: string): string {
  const { api, outside } = originsOf(c)
  return json
    .replace(/("|(?:src|href)=\\")\/(?=(?:media|pages|app)\/)/g, `$1${api}/`)
    .replaceAll(usual.api, api)
    .replaceAll(usual.outside, outside)
}

/** What the client calls his points, where the sample's texts name them. */
export const withPointNames = (c: Ask, json: string): string =>
  json.replace(/{{pointName(Singular|Plural)}}/g, (_, form: 'Singular' | 'Plural') =>
    JSON.stringify(String(inLanguage(c.get('pointNames')[form], askedLanguage(c)))).slice(1, -1),
  )

export function originsOf(c: Ask) {
  const { hostname } = new URL(c.req.url)
  const { api, outside } = c.get('ports')
  return { api: `http://${hostname}:${api}`, outside: `http://${hostname}:${outside}` }
}
