import type { Bounty, PromoCodeRecord, VariationGroup, VariationOption } from '../records'

/** The value of the menu entry for "nothing chosen yet". It is never sent. */
const PLACEHOLDER = 'placeholder'

export interface Variation extends Omit<VariationGroup, 'placeholder'> {
  key: string
  options: VariationOption[]
}
/** The selected option of each group, by the group's key. */
export type VariationSelection = Record<string, VariationOption>

const isChoice = ({ value }: VariationOption) => Boolean(value) && value !== PLACEHOLDER

/** Returns the reward's choices, such as size or colour, in the form that menus need. */
export function getBountyVariations({ variations }: Bounty): Variation[] {
  const groups = variations?.variation_groups
  if (!Array.isArray(groups)) return []
  return groups.flatMap(group => {
    const { placeholder, key, options, ...rest } = group ?? {}
    const own = Array.isArray(options) ? options.filter(Boolean) : []
    if (!key || !own.length) return []
    return [{ ...rest, key, options: placeholder ? [{ value: PLACEHOLDER, label: placeholder }, ...own] : own }]
  })
}

export const initVariationsState = (groups: Variation[]): VariationSelection =>
  Object.fromEntries(groups.map(({ key, options }) => [key, options[0]!]))

export const isFullyChosen = (selection: VariationSelection): boolean => Object.values(selection).every(isChoice)

/** Returns the customer's choices in the server's format. */
export const formatVariations = (selection: VariationSelection): { key: string; value: string }[] =>
  Object.entries(selection).flatMap(([key, option]) => (isChoice(option) ? [{ key, value: option.value }] : []))

/** Describes the customer's choices for the staff. Null if nothing was chosen, or if the reward doesn't have a chosen option. */
export function getSelectedVariationsText({ variations }: Partial<PromoCodeRecord>, bounty: Bounty): string | null {
  if (!variations?.length || !bounty.variations || !Object.keys(bounty.variations).length) return null
  const groups = new Map((bounty.variations.variation_groups ?? []).map(group => [group?.key, group]))
  const pieces = variations.map(({ key, value }) => {
    const group = groups.get(key)
    if (!group) return `${key}: ${value}`
    const option = group.options?.find(one => one?.value === value)
    return option && `${group.name}: ${option.label}`
  })
  if (pieces.every(Boolean)) return pieces.join(', ')
  console.debug('A chosen variation is not among those of its reward')
  return null
}
