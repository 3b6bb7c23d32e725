/** Converts typed text to a number. Text that isn't a number becomes 0. */
export function convertToNumber(text: unknown = '', delimiter = ','): number | '' {
  if (text === null || Number.isNaN(text)) return ''
  if (typeof text === 'number') return text
  const number = Number(String(text).replaceAll(delimiter, '.'))
  return Number.isNaN(number) ? 0 : number
}

export function sanitizeByIntegerFormat(text: string): string {
  const digits = text.replace(/[^0-9]/g, '')
  return digits === '0' ? '' : digits
}

/** Keeps at most two decimals. A typed "." becomes the delimiter. */
export function sanitizeByCurrencyFormat(text: string, delimiter: string): string {
  const [units = '', ...rest] = text
    .replace(/[^0-9.,]/g, '')
    .replaceAll('.', delimiter)
    .split(delimiter)
  const whole = units === '00' || (rest.length && units === '') ? '0' : units
  return rest.length ? `${whole}${delimiter}${rest[0]?.slice(0, 2)}` : whole
}

interface AmountRules {
  mode: string
  decimalDelimiter: string
  maxLength: number
  max?: number
}

/** Returns the new amount after the customer has changed the field's text, or `null` if the change isn't allowed. */
export function changedAmount(text: string, amount: string, rules: AmountRules): string | null {
  const { mode, decimalDelimiter, maxLength, max = Number.POSITIVE_INFINITY } = rules
  if (text.length > maxLength) return null
  const number = Number(convertToNumber(text, decimalDelimiter))
  const isInteger = mode !== 'currency'
  // Keeps "12,50" as typed, because a number would lose the zero. Converts "051" to "51".
  const isExact = number <= max && (isInteger ? /^(?!0\d)\d*$/ : /^(?!0\d)\d*[.,]?\d*$/).test(text)
  let changed = text
  if (!isExact && number !== convertToNumber(amount, decimalDelimiter)) {
    const allowed = Math.min(number, max)
    // In integer mode, cuts off the decimals: `sanitizeByIntegerFormat` would turn 12.5 into 125.
    changed = plainDecimal(isInteger ? Math.trunc(allowed) : allowed)
  }
  return isInteger ? sanitizeByIntegerFormat(changed) : sanitizeByCurrencyFormat(changed, decimalDelimiter)
}

/** Writes very small numbers as decimals, not as "1e-7". */
const plainDecimal = (number: number) =>
  Math.abs(number) < 1e-6 && number !== 0 ? number.toFixed(20).replace(/0+$/, '') : String(number)
