/** Reads an amount as typed; what is no number counts as 0. */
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

/** At most two decimals; the first separator counts, whether a point or a comma. */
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

/** The amount after a change of the field's text, or `null` when the change is refused. */
export function changedAmount(text: string, amount: string, rules: AmountRules): string | null {
  const { mode, decimalDelimiter, maxLength, max = Number.POSITIVE_INFINITY } = rules
  if (text.length > maxLength) return null
  const number = Number(convertToNumber(text, decimalDelimiter))
  const isInteger = mode !== 'currency'
  // As a number "12,50" would lose its zero; "051" should.
  const isExact = number <= max && (isInteger ? /^(?!0\d)\d*$/ : /^(?!0\d)\d*[.,]?\d*$/).test(text)
  let changed = text
  if (!isExact && number !== convertToNumber(amount, decimalDelimiter)) {
    const allowed = Math.min(number, max)
    // The fraction goes first: taking out the separator alone would make 125 of 12.5.
    changed = plainDecimal(isInteger ? Math.trunc(allowed) : allowed)
  }
  return isInteger ? sanitizeByIntegerFormat(changed) : sanitizeByCurrencyFormat(changed, decimalDelimiter)
}

/** Never in the form 1e-7. */
const plainDecimal = (number: number) =>
  Math.abs(number) < 1e-6 && number !== 0 ? number.toFixed(20).replace(/0+$/, '') : String(number)
