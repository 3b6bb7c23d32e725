import { lazyPart } from '@app/framework'
import { Barcode } from '@app/kit/codes'

/** Loads the cards, and at the same time the code that draws barcodes, which every card needs. */
function cards() {
  Barcode.preload().catch(() => undefined)
  return import('./cards')
}

/** Cards also work offline, once a screen has loaded their code. */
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
