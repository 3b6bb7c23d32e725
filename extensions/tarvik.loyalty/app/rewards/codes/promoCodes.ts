import { isSameId } from '@app/resources'
import dayjs from 'dayjs'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { t } from '../../texts'

/** The promo codes from one redemption or activation of a reward. */
export type PromoCodes = Partial<PromoCodeRecord>

/** Adds the reward if the server has left it out. It says how the codes appear, for example as a QR code. */
export const addReward = <Codes extends PromoCodes>(codes: Codes, bounty: Bounty): Codes => ({
  ...codes,
  bounty: codes.bounty ?? bounty,
})

export const isRedeemed = ({ fetched_promo_codes }: PromoCodes): boolean => Boolean(fetched_promo_codes)

export function getCodesText({ fetched_promo_codes: fetched = [], activated_promo_codes: activated = [] }: PromoCodes): string {
  const codes = fetched?.length ? fetched : activated
  return (codes ?? []).flatMap(entry => entry?.code || []).join(', ')
}

/**
 * Inserts the codes and the customer's number into a template. Uses functions as replacements, because `replace` would interpret
 * a "$&" in a code.
 */
const fillCodes = (template: string, codes: string, customerId: string): string =>
  template.replace('{{customerId}}', () => customerId).replace('{{promoCode}}', () => codes)

/**
 * Returns the content of the barcode: the client's template with the codes inserted, or only the codes if the template has no
 * placeholder. Empty if the codes or the customer's number are missing, unless the client's template doesn't need them.
 */
export function getEncodedValue(codes: string, customerId: string, template?: unknown): string {
  const isUsable = typeof template === 'string' && /\{\{(promoCode|customerId)\}\}/.test(template)
  const content = isUsable ? template : '{{promoCode}}'
  const isIncomplete = (!codes && content.includes('{{promoCode}}')) || (!customerId && content.includes('{{customerId}}'))
  return isIncomplete ? '' : fillCodes(content, codes, customerId)
}

export function getCodesLink({ promo_redeem_types: types }: Bounty, codes: string, customerId: string): string {
  const link = types?.find(entry => entry?.type === 'LINK')?.uri
  return link ? fillCodes(link, encodeURIComponent(codes), encodeURIComponent(customerId)) : ''
}

/** Returns the lines that say when the codes were redeemed and until when they are valid. Invalid dates are left out. */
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

/**
 * Returns the promo codes of one reward. If the customer has activated it several times, returns those that are valid longest.
 */
export function findNewestCodes(records: PromoCodeRecord[], id?: Id): PromoCodeRecord | undefined {
  const recordsOfReward = Array.isArray(records) ? records.filter(record => isSameId(record?.bounty?.id, id)) : []
  const end = ({ expiration_date }: PromoCodeRecord) => expiration_date ?? ''
  return recordsOfReward.reduce<PromoCodeRecord | undefined>(
    (last, next) => (last && end(last) > end(next) ? last : next),
    undefined,
  )
}
