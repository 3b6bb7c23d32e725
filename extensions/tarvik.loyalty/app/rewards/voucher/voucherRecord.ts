import { storage } from '@app/device/storage'
import { readJson } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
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

interface Remembered {
  key: string
  record: VoucherRecord
  isWritten: boolean
}
/** By the id of the reward. Stands in when the store fails: the points are spent, and the customer is at the till. */
const remembered = new Map<string, Remembered>()

const nowInSeconds = () => Math.round(Date.now() / 1000)
const currentUser = () => getUser(getStore().getState())?.id
const isOwn = ({ userId }: VoucherRecord) => userId === undefined || isSameId(userId, currentUser())
/** Where the voucher of a customer goes when somebody else on this phone redeems the same reward. */
const asideOf = (bountyId: Id, userId?: Id) => `${bountyId}:${userId}`

async function write(entry: Remembered): Promise<void> {
  try {
    await storage.setItem(entry.key, JSON.stringify(entry.record))
    entry.isWritten = true
  } catch {
    console.warn('A voucher could not be stored')
  }
}

async function makeRoom(bountyId: Id) {
  const text = await storage.getItem(String(bountyId)).catch(() => null)
  const record = parse(text)
  if (record && !isOwn(record)) await storage.setItem(asideOf(bountyId, record.userId), text!).catch(() => undefined)
}

/** It runs from now on, also when it can't be written. */
export async function startVoucher({ id }: Bounty, about: Omit<VoucherRecord, 'voucherStart'>): Promise<void> {
  const record: VoucherRecord = { voucherStart: String(nowInSeconds()), ...about }
  const entry = { key: String(id), record, isWritten: false }
  remembered.set(String(id), entry)
  await makeRoom(id)
  await write(entry)
  tellVouchersChanged()
}

export async function endVoucher(bountyId: Id): Promise<void> {
  const key = remembered.get(String(bountyId))?.key ?? String(bountyId)
  remembered.delete(String(bountyId))
  await storage.removeItem(key).catch(() => undefined)
  tellVouchersChanged()
}

function parse(text: string | null): VoucherRecord | undefined {
  try {
    const record = readJson(text ?? 'null') as VoucherRecord | null
    return record && Number.parseInt(record.voucherStart, 10) >= 0 ? record : undefined
  } catch {
    return undefined
  }
}

/** The customer's own, also when its time is over. Rejects with `NoVoucher`, else when the store fails. */
export async function readVoucher(bountyId: string): Promise<VoucherRecord> {
  const known = remembered.get(bountyId)
  const own = known && isOwn(known.record) ? known : undefined
  if (own && !own.isWritten) return own.record
  try {
    for (const key of [bountyId, asideOf(bountyId, currentUser())]) {
      const record = parse(await storage.getItem(key))
      if (!record || !isOwn(record)) continue
      remembered.set(bountyId, { key, record, isWritten: true })
      return record
    }
  } catch (error) {
    if (own) return own.record
    throw error
  }
  throw new NoVoucher()
}

/** By the id of the reward; those that could not be written, too. */
export const rememberedVouchers = (): string[] => [...remembered.keys()]

/** Stores how many seconds the voucher has run, and counts further ones from now on. */
export async function countVoucher(bountyId: Id, changed: Pick<VoucherRecord, 'used' | 'wasSetBack'>): Promise<void> {
  const record = await readVoucher(String(bountyId)).catch(() => undefined)
  const entry = remembered.get(String(bountyId))
  // It may have been ended meanwhile.
  if (record && entry) await write({ ...entry, record: { ...record, ...changed, voucherStart: String(nowInSeconds()) } })
}
