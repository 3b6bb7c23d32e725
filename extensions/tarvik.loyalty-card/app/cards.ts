// Bundled into one chunk, because all cards share most of their code.
export { VrelmontCustomerCard } from './card/VrelmontCustomerCard'
export { LoyaltyCard } from './panel/LoyaltyCard'
export { CustomerCard } from './screenCard/CustomerCard'
