import { storage } from '@app/device/storage'
import type { State } from '@app/resources'
import { getAppSettings } from '@app/shell/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { isSameId } from '../bountyRules'

/** Kept in the key-value store under the id of the reward, so that a voucher outlives whatever happens to the app. */
interface VoucherRecord {
  /** Whole seconds since 1970, as a text. */
  voucherStart: string
  fetchedBounty: Partial<PromoCodeRecord>
  /** The name of the one that was chosen. */
  shop?: string
  quantity?: number
  userId?: Id
}

export interface ActiveVoucher extends Omit<VoucherRecord, 'voucherStart'> {
  remainingSeconds: number
  /** When it began, in seconds. */
  ts: number
}

/** There is none, or none that can be read: no need to ask again. */
export class NoVoucher extends Error {}

/** Stands in when the store fails: the points are spent, and the customer is at the till. */
const remembered = new Map<string, { record: VoucherRecord; isWritten: boolean }>()

const inSeconds = (time: number) => Math.round(time / 1000)
const currentUser = () => getUser(getStore().getState())?.id
const isOwn = ({ userId }: VoucherRecord) => userId === undefined || isSameId(userId, currentUser())

/** A voucher that can't be written shows all the same. */
export async function startVoucher(bountyId: Id, time: number, about: Omit<VoucherRecord, 'voucherStart'>) {
  const record: VoucherRecord = { voucherStart: String(inSeconds(time)), ...about }
  const entry = { record, isWritten: false }
  remembered.set(String(bountyId), entry)
  try {
    await storage.setItem(String(bountyId), JSON.stringify(record))
    entry.isWritten = true
  } catch {
    console.warn('A voucher could not be stored')
  }
}

export function endVoucher(bountyId: Id): void {
  remembered.delete(String(bountyId))
  storage.removeItem(String(bountyId)).catch(() => undefined)
}

function parse(text: string | null): VoucherRecord | undefined {
  try {
    const record: VoucherRecord | null = JSON.parse(text ?? 'null')
    return record && Number.parseInt(record.voucherStart, 10) >= 0 ? record : undefined
  } catch {
    return undefined
  }
}

async function read(key: string): Promise<VoucherRecord> {
  const known = remembered.get(key)
  const own = known && isOwn(known.record) ? known : undefined
  if (own && !own.isWritten) return own.record
  try {
    const record = parse(await storage.getItem(key))
    if (!record || !isOwn(record)) throw new NoVoucher()
    remembered.set(key, { record, isWritten: true })
    return record
  } catch (error) {
    if (own && !(error instanceof NoVoucher)) return own.record
    throw error
  }
}

/** The customer's voucher of a reward, also when its time is over. Rejects with `NoVoucher`, else when the store fails. */
export async function getActiveVoucher({ id }: Bounty, overallSeconds: number): Promise<ActiveVoucher> {
  const { voucherStart, ...about } = await read(String(id))
  const ts = Number.parseInt(voucherStart, 10)
  return { ...about, ts, remainingSeconds: getRemainingSeconds(ts, overallSeconds) }
}

export const getRemainingSeconds = (ts: number, overallSeconds: number) => overallSeconds - (inSeconds(Date.now()) - ts)

const DEFAULT_SECONDS = 300

/** How long a voucher can be shown. */
export function getVoucherSeconds(state: State): number {
  const { bounty_redeem_countdown_minutes: minutes, bounty_redeem_countdown_seconds: seconds } = getAppSettings(state) ?? {}
  return minutes === undefined && seconds === undefined ? DEFAULT_SECONDS : (minutes ?? 0) * 60 + (seconds ?? 0)
}
