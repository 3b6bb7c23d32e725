import type { ServerSettings } from '@app/settings/server'
import { compileExpression } from 'tarvik.vrelmont/app/texts/settingsTexts'

type Settings = ServerSettings['loyalty'] | undefined

export interface AcceptedCodes {
  /** Accepts receipts of Austrian and German cash registers. */
  rksvEnabled?: boolean
  couponEnabled?: boolean
}

type ScannedCode = { kind: 'receipt' | 'other' } | { kind: 'coupon'; code: string }

function isAustrianReceipt(text: string, settings: Settings): boolean {
  const expression = compileExpression(settings?.preprocess_regex)
  return expression ? expression.test(text) : text.split('_').length === 14
}

const isGermanReceipt = (text: string): boolean => [12, 13].includes(text.split(';').length)

/** Returns the coupon's code, which may be empty. Returns undefined if the text isn't a coupon. */
function couponIn(text: string, settings: Settings): string | undefined {
  const patterns = settings?.coupon_regex_patterns
  if (patterns?.length) {
    const match = patterns.map(pattern => compileExpression(pattern)?.exec(text)).find(Boolean)
    return match ? (match[1] ?? '') : undefined
  }
  const parts = text.split('/')
  return parts.length === 8 ? parts[6] : undefined
}

/** Returns the kind of a scanned code and, for a coupon, its text. Codes that the screen doesn't accept are "other". */
export function readScannedCode(text: string, accepted: AcceptedCodes, settings: Settings): ScannedCode {
  if (accepted.rksvEnabled && (isAustrianReceipt(text, settings) || isGermanReceipt(text))) return { kind: 'receipt' }
  const code = accepted.couponEnabled ? couponIn(text, settings) : undefined
  return code === undefined ? { kind: 'other' } : { kind: 'coupon', code }
}
