import { safeUrl } from '@app/device/links'
import { t } from './texts'

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' }

const linkTarget = (address?: string | null) =>
  (safeUrl(address ?? '', true) ?? '').replace(/[&<>"']/g, character => entities[character]!)

interface Documents {
  terms?: string | null
  privacyPolicy?: string | null
}

/** A line of consent as HTML, with links to the client's documents. */
export const consentText = (line: 'tosText' | 'termsText' | 'privacyPolicyText', { terms, privacyPolicy }: Documents): string =>
  t(line, { terms: linkTarget(terms), privacyPolicy: linkTarget(privacyPolicy) })
