import { lazyPart } from '@app/framework'
import { Barcode } from '@app/kit/codes'

/** Every card shows a code: what draws it is asked for at the same time. */
function cards() {
  Barcode.preload().catch(() => undefined)
  return import('./cards')
}

/** Cards work without a network; their code comes with the first screen that shows one. */
const usableOffline = { offlineModeCapable: true }

export const VrelmontCustomerCard = Object.assign(
  lazyPart(async () => (await cards()).VrelmontCustomerCard),
  usableOffline,
)
export const CustomerCard = Object.assign(
  lazyPart(async () => (await cards()).CustomerCard),
  usableOffline,
)
export const LoyaltyCard = lazyPart(async () => (await cards()).LoyaltyCard)
