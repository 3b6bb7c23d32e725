import { storage } from '@app/device/storage'
import type { State } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { isSameId } from '../rewardRules'
import { findStoredVouchers } from './storedVouchers'
import { getVoucherSeconds } from './voucherDuration'

/** Kept in the key-value store under the id of the reward, so that a voucher outlives whatever happens to the app. */
interface VoucherRecord {
  /** Since when it runs: whole seconds since 1970 by the phone's clock, as a text. */
  voucherStart: string
  /** Seconds that it had run before that. */
  used?: number
  /** With the reward as it was: by now the lists may not have it any more. */
  fetchedBounty: Partial<PromoCodeRecord>
  /** The name of the one that was chosen. */
  shop?: string
  quantity?: number
  userId?: Id
}

export interface ActiveVoucher extends Omit<VoucherRecord, 'voucherStart' | 'used'> {
  bounty: Bounty
  remainingSeconds: number
  /** When that was, by a clock that nobody can set. */
  readAt: number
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

const listeners = new Set<() => void>()
/** Tells that a voucher has begun or ended. The result ends it. */
export function onVouchersChanged(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
const tell = () => {
  for (const listener of [...listeners]) listener()
}

const inSeconds = (time: number) => Math.round(time / 1000)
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
  const record: VoucherRecord = { voucherStart: String(inSeconds(Date.now())), ...about }
  const entry = { key: String(id), record, isWritten: false }
  remembered.set(String(id), entry)
  await makeRoom(id)
  await write(entry)
  tell()
}

export async function endVoucher(bountyId: Id): Promise<void> {
  const key = remembered.get(String(bountyId))?.key ?? String(bountyId)
  remembered.delete(String(bountyId))
  await storage.removeItem(key).catch(() => undefined)
  tell()
}

function parse(text: string | null): VoucherRecord | undefined {
  try {
    const record: VoucherRecord | null = JSON.parse(text ?? 'null')
    return record && Number.parseInt(record.voucherStart, 10) >= 0 ? record : undefined
  } catch {
    return undefined
  }
}

async function read(bountyId: string): Promise<VoucherRecord> {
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

/** The customer's voucher of a reward, also when its time is over. Rejects with `NoVoucher`, else when the store fails. */
export async function getActiveVoucher({ id }: Pick<Bounty, 'id'>, overallSeconds: number): Promise<ActiveVoucher> {
  const { voucherStart, used = 0, ...about } = await read(String(id))
  // A clock that was set back gives no time, and takes none.
  const passed = Math.max(0, inSeconds(Date.now()) - Number.parseInt(voucherStart, 10))
  const bounty = about.fetchedBounty?.bounty ?? { id }
  return { ...about, bounty, remainingSeconds: overallSeconds - used - passed, readAt: performance.now() }
}

/** Whether the customer has one of the reward to show already. */
export const isVoucherRunning = (bounty: Bounty, state: State): Promise<boolean> =>
  getActiveVoucher(bounty, getVoucherSeconds(state)).then(
    ({ remainingSeconds }) => remainingSeconds > 0,
    () => false,
  )

export const getRemainingSeconds = ({ remainingSeconds, readAt }: ActiveVoucher): number =>
  remainingSeconds - inSeconds(performance.now() - readAt)

/** Called while a voucher shows: what it has run so far counts, whatever becomes of the phone's clock. */
export async function countUsedSeconds(bountyId: Id, used: number): Promise<void> {
  const record = await read(String(bountyId)).catch(() => undefined)
  const entry = remembered.get(String(bountyId))
  // It may have been ended meanwhile.
  if (record && entry) await write({ ...entry, record: { ...record, voucherStart: String(inSeconds(Date.now())), used } })
}

/** All that the customer can still show. */
export async function getRunningVouchers(overallSeconds: number): Promise<ActiveVoucher[]> {
  const ids = new Set([...remembered.keys(), ...(await findStoredVouchers().catch(() => []))])
  const vouchers = await Promise.all([...ids].map(id => getActiveVoucher({ id }, overallSeconds).catch(() => undefined)))
  return vouchers.filter(voucher => voucher !== undefined && voucher.remainingSeconds > 0) as ActiveVoucher[]
}
