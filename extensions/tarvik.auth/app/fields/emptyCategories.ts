import { getExtension } from '@app/framework'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { delay } from 'tarvik.vrelmont/app/device/timing'

type HasPlaces = (category: number | string) => Promise<boolean>

/** Stores for each checked category whether it has places. Changes create a new object, so that selectors notice them. */
let checked: Readonly<Record<string, boolean>> = {}
export const getCheckedCategories = () => checked

/** True if the category is known to have no places. */
export const isEmptyCategory = (category: unknown): boolean => checked[String(category)] === false

const TIMEOUT_S = 5

async function checkCategory(category: number | string, hasPlaces: HasPlaces) {
  // If the request fails or takes too long, the field is shown. Customers see the error when they open the field.
  const hasAny = await Promise.race([hasPlaces(category).catch(() => true), delay(TIMEOUT_S).then(() => true)])
  checked = { ...checked, [category]: hasAny }
}

/** Checks in advance whether fields of type "location" have any places to offer. Returns undefined if that is already known. */
export function checkPlaceCategories(fields: CustomUserField[] = []): Promise<unknown> | undefined {
  const hasPlaces = getExtension<{ hasPlaces?: HasPlaces }>('tarvik.locations')?.hasPlaces
  const asked = fields.filter(({ type, required, ask_after_login }) => type === 'location' && (required || ask_after_login))
  const categories = asked.flatMap(({ metadata }) => metadata?.shop_category_id || []).filter(category => !(category in checked))
  return hasPlaces && categories.length ? Promise.all(categories.map(category => checkCategory(category, hasPlaces))) : undefined
}
