import { lazyPart } from '@app/framework'
import { Barcode } from '@app/kit/codes'

/** Loads the cards, and in parallel the code that draws barcodes, because every card needs it. */
function cards() {
  Barcode.preload().catch(() => undefined)
  return import('./cards')
}

/** The customer's card also works offline. */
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
