import { network } from '@app/device/network'
import { backOnline } from '@app/device/network/reconnect'
import { isLost } from '@app/resources'
import { redeemInviteCode } from 'brivola.application/app/customer/redeemInviteCode'
import { delay } from '../device/timing'

/** Redeems an invite code once there is a connection. Call this after the response to an earlier request was lost. */
export async function redeemAgain(code: string) {
  // Phones notice a moment later that the connection is gone.
  await delay(1)
  if (network.isOffline()) await backOnline()
  return redeemInviteCode(code)
}

/** Redeems an invite code. If the response is lost, tries again as soon as there is a connection. */
export const redeemWhenOnline = (code: string) =>
  redeemInviteCode(code).catch(error => {
    if (!isLost(error)) throw error
    return redeemAgain(code)
  })
