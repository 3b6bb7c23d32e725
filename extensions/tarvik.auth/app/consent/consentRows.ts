import { consentText } from '../consentText'
import type { Settings } from '../state/selectors'
import type { Documents } from './documents'

export interface ConsentRow {
  key: string
  testID?: string
  html: string
}

/** The boxes to tick: the client's own list, or one for the terms and one for the privacy policy, or one for both. */
export function consentRows(own: unknown, settings: Settings | undefined, documents: Documents): ConsentRow[] {
  if (Array.isArray(own) && own.length) {
    return own.flatMap((entry, index) => {
      const key = `${index}_checkbox`
      return entry?.description ? [{ key, testID: `tosModal.checkbox.${key}`, html: entry.description }] : []
    })
  }
  if (settings?.tos_modal_double_checkbox) {
    return [
      { key: 'privacyPolicy', html: consentText('privacyPolicyText', documents) },
      { key: 'terms', html: consentText('termsText', documents) },
    ]
  }
  return [{ key: 'tos', testID: 'tosModal.checkbox', html: consentText('tosText', documents) }]
}
