import type { Registry } from '@app/framework'

export type Texts = { [key: string]: string | Texts }
export type TranslationTable = Record<string, Texts>

// Some texts come from the server: these names would reach behind the table.
const forbidden = new Set(['__proto__', 'constructor', 'prototype'])
const isTable = (value: unknown): value is Texts => typeof value === 'object' && value !== null

/** An extension's texts stand under its id, but are looked up part by part: "tarvik.auth" is `auth` in `tarvik`. */
function nest(name: string, value: string | Texts): [string, string | Texts] {
  const dot = name.indexOf('.')
  return dot < 0 ? [name, value] : [name.slice(0, dot), { [name.slice(dot + 1)]: value }]
}

const isMissing = (value: unknown) => value === undefined || value === null

/** Whether texts may stand in the table as they are. */
const isFinished = (texts: Texts): boolean =>
  Object.keys(texts).every(name => {
    const value = texts[name]
    return !name.includes('.') && !forbidden.has(name) && !isMissing(value) && (!isTable(value) || isFinished(value))
  })

/** Copies only what two layers share: the start would wait for a copy of every text. */
function mergeTexts(below: Texts | undefined, above: Texts): Texts {
  if (!below && isFinished(above)) return above
  const merged = { ...below }
  for (const [name, texts] of Object.entries(above)) {
    const [key, value] = nest(name, texts)
    if (forbidden.has(key) || isMissing(texts)) continue
    const current = merged[key]
    merged[key] = isTable(value) ? mergeTexts(isTable(current) ? current : undefined, value) : value
  }
  return merged
}

/** Merges text by text: a layer that gives only "one" and "other" keeps the "zero" of the layer below. */
export function mergeTranslations(target: TranslationTable, source: TranslationTable | undefined) {
  Object.assign(target, mergeTexts(target, source ?? {}))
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
