// Settings come from many hands: a text of blanks or an empty list means that nothing was set.

export const isNonEmptyString = (value: unknown): value is string => typeof value === 'string' && value.trim() !== ''

export const isNonEmptyArray = (value: unknown): value is unknown[] => Array.isArray(value) && value.length > 0
