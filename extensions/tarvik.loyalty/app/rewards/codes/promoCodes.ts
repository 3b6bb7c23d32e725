import dayjs from 'dayjs'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { t } from '../../texts'
import { isSameId } from '../rewardRules'

/** The codes of one redemption or activation. */
export type PromoCodes = Partial<PromoCodeRecord>

export const isRedeemed = ({ fetched_promo_codes }: PromoCodes): boolean => Boolean(fetched_promo_codes)

export function getCodesText({ fetched_promo_codes: fetched = [], activated_promo_codes: activated = [] }: PromoCodes): string {
  const codes = fetched?.length ? fetched : activated
  return (codes ?? []).flatMap(entry => entry?.code || []).join(', ')
}

/** Replaces with functions, because a plain replacement would interpret "$&" in a code. */
const fillCodes = (template: string, codes: string, customerId: string): string =>
  template.replace('{{customerId}}', () => customerId).replace('{{promoCode}}', () => codes)

/** Returns the content of the barcode: the codes, or the client's template. A template without a placeholder is ignored. */
export const getEncodedValue = (codes: string, customerId: string, template?: unknown): string =>
  typeof template === 'string' && /\{\{(promoCode|customerId)\}\}/.test(template) ? fillCodes(template, codes, customerId) : codes

export function getCodesLink({ promo_redeem_types: types }: Bounty, codes: string, customerId: string): string {
  const link = types?.find(entry => entry?.type === 'LINK')?.uri
  return link ? fillCodes(link, encodeURIComponent(codes), encodeURIComponent(customerId)) : ''
}

/** Returns what a card says about the dates of its codes. Unreadable dates are left out. */
export function getValidity(record: PromoCodes): { isExpired: boolean; lines: string[] } {
  const end = record.expiration_date ? dayjs(record.expiration_date) : undefined
  const isExpired = end?.isBefore(dayjs()) ?? false
  const [createdDate, expirationDate] = [formatTime(record.created, 'date'), formatTime(record.expiration_date)]
  const lines = [
    isRedeemed(record) && createdDate !== '' && t('promoCodeListScreen.createdDateText', { createdDate }),
    expirationDate !== '' && !isExpired && t('promoCodeListScreen.expirationDateText', { expirationDate }),
    isExpired && t('promoCodeListScreen.promoCodeExpired'),
  ]
  return { isExpired, lines: lines.filter(line => typeof line === 'string') }
}

/** Returns the latest of several activations, which is the one whose codes last longest. */
export function findNewestCodes(records: PromoCodeRecord[], id?: Id): PromoCodeRecord | undefined {
  const own = Array.isArray(records) ? records.filter(({ bounty }) => isSameId(bounty?.id, id)) : []
  const end = ({ expiration_date }: PromoCodeRecord) => expiration_date ?? ''
  return own.reduce<PromoCodeRecord | undefined>((last, next) => (last && end(last) > end(next) ? last : next), undefined)
}
