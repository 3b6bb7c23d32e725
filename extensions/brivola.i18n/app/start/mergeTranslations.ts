import type { Registry } from '@app/framework'

export type Texts = { [key: string]: string | Texts }
export type TranslationTable = Record<string, Texts>

// Some texts come from the server: these names would reach behind the table.
const forbidden = new Set(['__proto__', 'constructor', 'prototype'])
const isTable = (value: unknown): value is Texts => typeof value === 'object' && value !== null

/** An extension's texts stand under its id, but are looked up part by part: "tarvik.auth" is `auth` in `tarvik`. */
function nest(name: string, value: string | Texts): [string, string | Texts] {
  const [key = '', ...inner] = name.split('.')
  return [key, inner.length ? { [inner.join('.')]: value } : value]
}

function mergeTexts(target: Texts, source: Texts): Texts {
  for (const [name, texts] of Object.entries(source)) {
    const [key, value] = nest(name, texts)
    if (forbidden.has(key) || texts === undefined || texts === null) continue
    const current = target[key]
    target[key] = isTable(value) ? mergeTexts(isTable(current) ? current : {}, value) : value
  }
  return target
}

/** Merges text by text: a layer that gives only "one" and "other" keeps the "zero" of the layer below. */
export function mergeTranslations(target: TranslationTable, source: TranslationTable | undefined) {
  mergeTexts(target, source ?? {})
}

export function getTranslationsFromExtensions(extensions: Registry): TranslationTable {
  const table: TranslationTable = {}
  for (const { brivola } of Object.values(extensions)) mergeTranslations(table, brivola?.i18n?.translations as TranslationTable)
  return table
}
