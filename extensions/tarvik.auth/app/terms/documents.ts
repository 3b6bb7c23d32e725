import { safeUrl } from '@app/device/links'
import type { State } from '@app/resources'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { withLanguage } from 'tarvik.vrelmont/app/links/placeholders'
import { t } from '../texts'

export interface Documents {
  terms?: string | null
  privacyPolicy?: string | null
  accessibility?: string | null
}

/**
 * Returns the addresses of the client's documents, in the app's language. Addresses in the login settings are preferred, even empty
 * ones. `others` replace both, for example with those of another country.
 */
export function getDocuments(state: State, others: Documents = {}): Record<keyof Documents, string> {
  const auth = getVrelSettings(state, 'auth') ?? {}
  const app = getAppSettings(state) ?? {}
  return {
    terms: withLanguage(others.terms || (auth.terms_file ?? app.terms_of_use_url ?? '')),
    privacyPolicy: withLanguage(others.privacyPolicy || (auth.privacy_policy_file ?? app.privacy_policy_url ?? '')),
    accessibility: withLanguage(others.accessibility || (auth.accessibility_statement_file ?? '')),
  }
}

/** Changes with the client's boxes and documents. Each country has its own, so a consent is only valid for these. */
export const termsTexts = (state: State): string =>
  JSON.stringify([getVrelSettings(state, 'auth')?.tos_checkboxes, getDocuments(state)])

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' }

/** Escapes an address for use in HTML. Returns an empty string if the address isn't safe to open. */
export const linkTarget = (address?: string | null) =>
  (safeUrl(address ?? '', true) ?? '').replace(/[&<>"']/g, character => entities[character]!)

/** Returns the text of a consent as HTML, with links to the client's documents. */
export const consentText = (line: 'tosText' | 'termsText' | 'privacyPolicyText', { terms, privacyPolicy }: Documents): string =>
  t(line, { terms: linkTarget(terms), privacyPolicy: linkTarget(privacyPolicy) })

export interface ConsentRow {
  key: string
  testID?: string
  html: string
}

/** Returns the checkboxes that the client has configured. Customers must tick all of them, however they sign in. */
export const listedConsents = (checkBoxes: { description?: string }[] | undefined): ConsentRow[] | undefined =>
  checkBoxes?.length
    ? checkBoxes.flatMap(({ description }, index) => {
        const key = `${index}_checkbox`
        return description ? [{ key, testID: `tosModal.checkbox.${key}`, html: description }] : []
      })
    : undefined

/** Returns the client's own checkboxes, or else the default ones. */
export function consentRows(
  listed: ConsentRow[] | undefined,
  settings: AuthSettings | undefined,
  documents: Documents,
): ConsentRow[] {
  if (listed) return listed
  if (settings?.tos_modal_double_checkbox) {
    return [
      { key: 'privacyPolicy', html: consentText('privacyPolicyText', documents) },
      { key: 'terms', html: consentText('termsText', documents) },
    ]
  }
  return [{ key: 'tos', testID: 'tosModal.checkbox', html: consentText('tosText', documents) }]
}
