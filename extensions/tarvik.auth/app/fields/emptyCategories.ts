import { getExtension } from '@app/framework'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { delay } from 'tarvik.vrelmont/app/device/timing'

type HasPlaces = (category: number | string) => Promise<boolean>

/** Whether each category that was checked has places. Changes create a new object, so that selectors notice them. */
let found: Readonly<Record<string, boolean>> = {}
export const getCheckedCategories = () => found

/** True if the category is known to have no places. */
export const isEmptyCategory = (category: unknown): boolean => found[String(category)] === false

const LONGEST_SECONDS = 5

async function look(category: number | string, hasPlaces: HasPlaces) {
  // If the request fails or takes too long, the field is shown anyway. Its list of places then tells the customer about the
  // problem.
  const has = await Promise.race([hasPlaces(category).catch(() => true), delay(LONGEST_SECONDS).then(() => true)])
  found = { ...found, [category]: has }
}

/** Checks in advance whether the fields for places have any places to offer. Returns undefined if that is already known. */
export function checkPlaceCategories(fields: CustomUserField[] = []): Promise<unknown> | undefined {
  const hasPlaces = getExtension<{ hasPlaces?: HasPlaces }>('tarvik.locations')?.hasPlaces
  const asked = fields.filter(({ type, required, ask_after_login }) => type === 'location' && (required || ask_after_login))
  const categories = asked.flatMap(({ metadata }) => metadata?.shop_category_id || []).filter(category => !(category in found))
  return hasPlaces && categories.length ? Promise.all(categories.map(category => look(category, hasPlaces))) : undefined
}
