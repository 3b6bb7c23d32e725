import type { Registry } from '@app/framework'

export type Texts = { [key: string]: string | Texts }
export type TranslationTable = Record<string, Texts>

// Some texts come from the server: these names would reach behind the table.
const forbidden = new Set(['__proto__', 'constructor', 'prototype'])
const isTable = (value: unknown): value is Texts => typeof value === 'object' && value !== null

/** An extension's texts stand under its id, but are looked up part by part: "tarvik.auth" is `auth` in `tarvik`. */
function nest(name: string, texts: string | Texts): [string, string | Texts] {
  const [first, ...others] = name.split('.')
  return [first!, others.reduceRight((value, part) => ({ [part]: value }), texts)]
}

/** Copies only what two layers share: the start would wait for a copy of every text. */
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
 * Merges text by text: a layer that gives only "one" and "other" keeps the "zero" of the layer below. A language is
 * merged when it is first read: the start reads one.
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

/** The texts that only some builds need. What can't be had is left out: the texts of the others are worth more than none. */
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
