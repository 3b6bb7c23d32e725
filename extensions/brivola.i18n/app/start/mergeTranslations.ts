import type { Registry } from '@app/framework'

export type Texts = { [key: string]: string | Texts }
export type TranslationTable = Record<string, Texts>

// Some texts come from the server. Keys with these names could change the prototypes of objects.
const forbidden = new Set(['__proto__', 'constructor', 'prototype'])
const isTable = (value: unknown): value is Texts => typeof value === 'object' && value !== null

/** Nests an extension's texts the way they are looked up: "tarvik.auth" becomes `auth` inside `tarvik`. */
function nest(name: string, texts: string | Texts): [string, string | Texts] {
  const [first, ...others] = name.split('.')
  return [first!, others.reduceRight((value, part) => ({ [part]: value }), texts)]
}

/** Merges two tables of texts. A nested table that only one of them has isn't copied. */
function mergeTexts(below: Texts | undefined, above: Texts | undefined): Texts {
  const merged = { ...below }
  for (const [name, texts] of Object.entries(above ?? {})) {
    const [key, value] = nest(name, texts)
    if (forbidden.has(key) || !(isTable(texts) || typeof texts === 'string')) continue
    const current = merged[key]
    merged[key] = isTable(value) && isTable(current) ? mergeTexts(current, value) : value
  }
  return merged
}

/**
 * Overrides texts of `target` with those of `source`. Texts and plural forms that `source` lacks stay. Each language is merged
 * when it is first read, to save time at the start.
 */
export function mergeTranslations(target: TranslationTable, source: TranslationTable | undefined) {
  const below: TranslationTable = Object.defineProperties({}, Object.getOwnPropertyDescriptors(target))
  for (const locale of Object.keys(source ?? {})) {
    let merged: Texts | undefined
    Object.defineProperty(target, locale, {
      get: () => (merged ??= mergeTexts(below[locale], source?.[locale])),
      enumerable: true,
      configurable: true,
    })
  }
}

export function getTranslationsFromExtensions(extensions: Registry): TranslationTable {
  const table: TranslationTable = {}
  for (const { brivola } of Object.values(extensions)) mergeTranslations(table, brivola?.i18n?.translations as TranslationTable)
  return table
}

/**
 * Loads texts that only some builds need: formal German or further languages. Extensions whose texts can't be loaded are left
 * out.
 */
export async function loadTranslations(
  extensions: Registry,
  layer: 'formalTranslations' | 'furtherTranslations',
): Promise<TranslationTable> {
  const loads = Object.values(extensions).map(({ brivola }) => brivola?.i18n?.[layer]?.())
  const table: TranslationTable = {}
  for (const result of await Promise.allSettled(loads)) {
    if (result.status === 'fulfilled') mergeTranslations(table, result.value as TranslationTable | undefined)
    else console.warn('Some texts could not be loaded.')
  }
  return table
}
