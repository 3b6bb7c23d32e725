// How many products a receipt names: a text, so that the field can be empty.

/** After something was typed: digits at the start count, what begins otherwise changes nothing. */
export function typedCount(text: string, current: string): string {
  if (text === '') return ''
  const count = Number.parseInt(text, 10)
  return count >= 0 ? String(count) : current
}

/** After a press on "+" or "−". An emptied field stays empty. */
export const steppedCount = (current: string, step: number): string =>
  typedCount(String(Number.parseInt(current, 10) + step), current)
