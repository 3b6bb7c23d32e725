// The number of products on a receipt is stored as a string, because the field can be empty.

/** Returns the count after typing: the number at the start of the text, or the old count if there is none. */
export function typedCount(text: string, current: string): string {
  if (text === '') return ''
  const count = Number.parseInt(text, 10)
  return count >= 0 ? String(count) : current
}

/** Returns the count after pressing "+" or "−". An empty field stays empty. */
export const steppedCount = (current: string, step: number): string =>
  typedCount(String(Number.parseInt(current, 10) + step), current)
