import { getExtension } from '@app/framework'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { delay } from 'tarvik.vrelmont/app/device/timing'

type HasPlaces = (category: number | string) => Promise<boolean>

/** By category: nothing while nobody has looked. Replaced as a whole, so that selectors notice. */
let found: Readonly<Record<string, boolean>> = {}
export const foundPlaces = () => found

/** Nobody can choose from a category without places. */
export const isEmptyCategory = (category: unknown): boolean => found[String(category)] === false

const LONGEST_SECONDS = 5

async function look(category: number | string, hasPlaces: HasPlaces) {
  // Without an answer the customer is asked: the field itself tells what is wrong.
  const has = await Promise.race([hasPlaces(category).catch(() => true), delay(LONGEST_SECONDS).then(() => true)])
  found = { ...found, [category]: has }
}

/** Finds out whether there are places for these fields, before a customer is asked for one; nothing when that is known. */
export function lookForPlaces(fields: CustomUserField[] = []): Promise<unknown> | undefined {
  const hasPlaces = getExtension<{ hasPlaces?: HasPlaces }>('tarvik.locations')?.hasPlaces
  const asked = fields.filter(({ type, required, ask_after_login }) => type === 'location' && (required || ask_after_login))
  const categories = asked.flatMap(({ metadata }) => metadata?.shop_category_id || []).filter(category => !(category in found))
  return hasPlaces && categories.length ? Promise.all(categories.map(category => look(category, hasPlaces))) : undefined
}
