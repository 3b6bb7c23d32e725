import { readJson } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { safeStorage } from 'brivola.persist/app/safeStorage'
import { getStore } from 'brivola.redux/app/store'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { isSameId } from '../rewardRules'
import { tellVouchersChanged } from './storedVouchers'

/** Kept in the key-value store under the id of the reward, so that a voucher outlives whatever happens to the app. */
export interface VoucherRecord {
  /** Since when it runs: whole seconds since 1970 by the phone's clock, as a text. */
  voucherStart: string
  /** Seconds that it had run before that. */
  used?: number
  /** The phone's clock has gone back once since the voucher began. */
  wasSetBack?: boolean
  /** With the reward as it was: by now the lists may not have it any more. */
  fetchedBounty: Partial<PromoCodeRecord>
  /** The name of the one that was chosen. */
  shop?: string
  quantity?: number
  userId?: Id
}

/** There is none, or none that can be read: no need to ask again. */
export class NoVoucher extends Error {}

const nowInSeconds = () => Math.round(Date.now() / 1000)
const currentUser = () => getUser(getStore().getState())?.id
const isOwn = ({ userId }: VoucherRecord) => userId === undefined || isSameId(userId, currentUser())
/** Where the voucher of a customer goes when somebody else on this phone redeems the same reward. */
const asideOf = (bountyId: Id, userId?: Id) => `${bountyId}:${userId}`
const write = (key: string, record: VoucherRecord) => safeStorage.setItem(key, JSON.stringify(record))

async function read(key: string): Promise<VoucherRecord | undefined> {
  const text = await safeStorage.getItem(key)
  try {
    const record = readJson(text ?? 'null') as VoucherRecord | null
    return record && Number.parseInt(record.voucherStart, 10) >= 0 ? record : undefined
  } catch {
    return undefined
  }
}

/** The customer's own, and where it lies. Rejects with `NoVoucher`, else when the store fails. */
async function findOwn(bountyId: Id): Promise<{ key: string; record: VoucherRecord }> {
  for (const key of [String(bountyId), asideOf(bountyId, currentUser())]) {
    const record = await read(key)
    if (record && isOwn(record)) return { key, record }
  }
  throw new NoVoucher()
}

/** Also when its time is over. */
export const readVoucher = async (bountyId: Id): Promise<VoucherRecord> => (await findOwn(bountyId)).record

/** It runs from now on. */
export async function startVoucher({ id }: Bounty, about: Omit<VoucherRecord, 'voucherStart'>): Promise<void> {
  const former = await read(String(id)).catch(() => undefined)
  if (former && !isOwn(former)) await write(asideOf(id, former.userId), former)
  await write(String(id), { voucherStart: String(nowInSeconds()), ...about })
  tellVouchersChanged()
}

export async function endVoucher(bountyId: Id): Promise<void> {
  const own = await findOwn(bountyId).catch(() => undefined)
  if (own) await safeStorage.removeItem(own.key).catch(() => undefined)
  tellVouchersChanged()
}

/** Stores how many seconds the voucher has run, and counts further ones from now on. */
export async function countVoucher(bountyId: Id, changed: Pick<VoucherRecord, 'used' | 'wasSetBack'>): Promise<void> {
  const own = await findOwn(bountyId).catch(() => undefined)
  if (own) await write(own.key, { ...own.record, ...changed, voucherStart: String(nowInSeconds()) })
}
