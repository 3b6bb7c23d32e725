import { lazyPart } from '@app/framework'

/** Cards work without a network; their code comes with the first screen that shows one. */
const usableOffline = { offlineModeCapable: true }

export const VrelmontCustomerCard = Object.assign(
  lazyPart<any>(async () => (await import('./card/VrelmontCustomerCard')).VrelmontCustomerCard),
  usableOffline,
)
export const CustomerCard = Object.assign(
  lazyPart<any>(async () => (await import('./screenCard/CustomerCard')).CustomerCard),
  usableOffline,
)
export const LoyaltyCard = lazyPart<any>(async () => (await import('./panel/LoyaltyCard')).LoyaltyCard)
