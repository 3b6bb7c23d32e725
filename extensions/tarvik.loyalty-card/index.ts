export { LoyaltyCard, VrelmontCustomerCard } from './app/components'
