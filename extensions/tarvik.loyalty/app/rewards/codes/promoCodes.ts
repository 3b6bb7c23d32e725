import type { Bounty, PromoCodeRecord } from '../../records'

/** The codes of one redemption or activation. */
export type PromoCodes = Partial<PromoCodeRecord>

export const isRedeemed = ({ fetched_promo_codes }: PromoCodes): boolean => Boolean(fetched_promo_codes)

export function getCodesText({ fetched_promo_codes: fetched = [], activated_promo_codes: activated = [] }: PromoCodes): string {
  const codes = fetched?.length ? fetched : activated
  return (codes ?? []).map(({ code }) => code).join(', ')
}

/** A code may hold "$&", which a plain replacement would take for itself. */
export const fillCodes = (template: string, codes: string, customerId: string): string =>
  template.replace('{{customerId}}', () => customerId).replace('{{promoCode}}', () => codes)

/** What a scanner reads: the codes, or the client's own form of them. */
export const getEncodedValue = (codes: string, customerId: string, template?: unknown): string =>
  typeof template === 'string' && template.trim() ? fillCodes(template, codes, customerId) : codes

export function getCodesLink({ promo_redeem_types: types }: Bounty, codes: string, customerId: string): string {
  const link = types?.find(({ type }) => type === 'LINK')?.uri
  return link ? fillCodes(link, encodeURIComponent(codes), encodeURIComponent(customerId)) : ''
}
