import type { Bounty, PromoCodeRecord, VariationGroup, VariationOption } from '../records'

/** The value of the option that is selected until the customer has chosen something. It is never sent to the server. */
const PLACEHOLDER = 'placeholder'

export interface Variation extends Omit<VariationGroup, 'placeholder'> {
  key: string
  options: VariationOption[]
}
/** The selected options. The keys are those of the groups, such as "size". */
export type VariationSelection = Record<string, VariationOption>

const isChoice = ({ value }: VariationOption) => Boolean(value) && value !== PLACEHOLDER

/** Returns what the customer can choose for this reward, such as its size or colour, in the format for select fields. */
export function getBountyVariations({ variations }: Bounty): Variation[] {
  const groups = variations?.variation_groups
  if (!Array.isArray(groups)) return []
  return groups.flatMap(group => {
    const { placeholder, key, options, ...rest } = group ?? {}
    const validOptions = Array.isArray(options) ? options.filter(Boolean) : []
    if (!key || !validOptions.length) return []
    return [{ ...rest, key, options: placeholder ? [{ value: PLACEHOLDER, label: placeholder }, ...validOptions] : validOptions }]
  })
}

export const initVariationsState = (groups: Variation[]): VariationSelection =>
  Object.fromEntries(groups.map(({ key, options }) => [key, options[0]!]))

export const isFullyChosen = (selection: VariationSelection): boolean => Object.values(selection).every(isChoice)

/** Converts the customer's choices to the server's format. */
export const formatVariations = (selection: VariationSelection): { key: string; value: string }[] =>
  Object.entries(selection).flatMap(([key, option]) => (isChoice(option) ? [{ key, value: option.value }] : []))

/**
 * Returns the customer's choices as a text for the staff. Returns null if nothing was chosen, or if a chosen option is unknown.
 */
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
