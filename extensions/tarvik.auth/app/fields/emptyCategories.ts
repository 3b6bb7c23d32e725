import { getExtension } from '@app/framework'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { delay } from 'tarvik.vrelmont/app/device/timing'

type HasPlaces = (category: number | string) => Promise<boolean>

/** Whether a category has places, as far as known. The record is replaced as a whole, so that selectors notice the change. */
let found: Readonly<Record<string, boolean>> = {}
export const foundPlaces = () => found

/** True if the category is known to have no places. */
export const isEmptyCategory = (category: unknown): boolean => found[String(category)] === false

const LONGEST_SECONDS = 5

async function look(category: number | string, hasPlaces: HasPlaces) {
  // If the request fails or takes too long, the field is shown. It tells the customer about the problem itself.
  const has = await Promise.race([hasPlaces(category).catch(() => true), delay(LONGEST_SECONDS).then(() => true)])
  found = { ...found, [category]: has }
}

/** Checks whether these fields have places to choose from, before customers are asked. Undefined if that is already known. */
export function lookForPlaces(fields: CustomUserField[] = []): Promise<unknown> | undefined {
  const hasPlaces = getExtension<{ hasPlaces?: HasPlaces }>('tarvik.locations')?.hasPlaces
  const asked = fields.filter(({ type, required, ask_after_login }) => type === 'location' && (required || ask_after_login))
  const categories = asked.flatMap(({ metadata }) => metadata?.shop_category_id || []).filter(category => !(category in found))
  return hasPlaces && categories.length ? Promise.all(categories.map(category => look(category, hasPlaces))) : undefined
}
