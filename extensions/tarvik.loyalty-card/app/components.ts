import { lazyPart } from '@app/framework'

const cards = () => import('./cards')

/** Cards work without a network; their code comes with the first screen that shows one. */
const usableOffline = { offlineModeCapable: true }

export const VrelmontCustomerCard = Object.assign(
  lazyPart<any>(async () => (await cards()).VrelmontCustomerCard),
  usableOffline,
)
export const CustomerCard = Object.assign(
  lazyPart<any>(async () => (await cards()).CustomerCard),
  usableOffline,
)
export const LoyaltyCard = lazyPart<any>(async () => (await cards()).LoyaltyCard)
