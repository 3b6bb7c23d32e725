import { hasType, kindOf } from '@app/resources'
import { LOGIN, type LoginPayload } from 'brivola.application/app/customer/events'
import type { Middleware } from 'redux'
import type { Id } from '../../records'
import { mayHaveVouchers } from './storedVouchers'

async function move(from: Id, to: Id) {
  if (await mayHaveVouchers()) await (await import('../detailScreens')).moveVouchers(from, to)
}

/**
 * Customers can get vouchers before they sign in. If the server merges the device's account with their own at login, this moves
 * the vouchers to their own.
 */
export const moveJoinedVouchers: Middleware = () => next => action => {
  const result = next(action)
  if (!hasType<() => { type: string; payload: LoginPayload }>(action, LOGIN)) return result
  const { user, joined } = action.payload
  if (user && joined !== undefined) {
    move(joined, user.id).catch(error => console.warn('Vouchers could not be moved to the joined account', kindOf(error)))
  }
  return result
}
