import { hasType, kindOf } from '@app/resources'
import { LOGIN, type LoginPayload } from 'brivola.application/app/customer/events'
import type { Middleware } from 'redux'
import type { Id } from '../../records'
import { mayHaveVouchers } from './storedVouchers'

async function move(from: Id, to: Id) {
  if (await mayHaveVouchers()) await (await import('../detailScreens')).giveVouchers(from, to)
}

/** When the server joins the device's account to the customer's own, the vouchers move along. */
export const moveJoinedVouchers: Middleware = () => next => action => {
  const result = next(action)
  if (!hasType<() => { type: string; payload: LoginPayload }>(action, LOGIN)) return result
  const { user, joined } = action.payload
  if (user && joined !== undefined) {
    move(joined, user.id).catch(error => console.warn('Vouchers could not be moved to the joined account', kindOf(error)))
  }
  return result
}
