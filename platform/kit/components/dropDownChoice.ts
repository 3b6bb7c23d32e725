type Option = Record<string, any>

/** Two records are the same option when they have the same value: the chosen one often comes from elsewhere than the list. */
export const isSameOption = (option: Option, other: Option | undefined, valueKey: string): boolean =>
  other?.[valueKey] !== undefined && option[valueKey] === other[valueKey]

/** What a closed menu shows: the chosen option, and the first one as long as nothing is chosen. */
export function shownOption<T extends Option>(options: T[], selected: T | undefined, valueKey: string): T | undefined {
  return selected?.[valueKey] === undefined ? options[0] : selected
}
