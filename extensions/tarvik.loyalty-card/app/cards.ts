// One file for all: whichever card a client has, it is read and lit the same way.
export { VrelmontCustomerCard } from './card/VrelmontCustomerCard'
export { LoyaltyCard } from './panel/LoyaltyCard'
export { CustomerCard } from './screenCard/CustomerCard'
