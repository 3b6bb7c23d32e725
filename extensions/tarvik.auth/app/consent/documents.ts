import { getAppSettings, getVrelSettings } from '../state/selectors'

export interface Documents {
  terms: string
  privacyPolicy: string
}

/** The client's terms and privacy policy. A document named in his login settings counts, even an empty one. */
export function getDocuments(state: any): Documents {
  const auth = getVrelSettings(state, 'auth') ?? {}
  const app = getAppSettings(state) ?? {}
  const find = (own: string, common: string) => (own in auth ? auth[own] : app[common]) ?? ''
  return {
    terms: find('terms_file', 'terms_of_use_url'),
    privacyPolicy: find('privacy_policy_file', 'privacy_policy_url'),
  }
}
