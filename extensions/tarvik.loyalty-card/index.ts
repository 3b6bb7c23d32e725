import { registerGenericTreeComponent } from 'tarvik.loyalty/app/configuredScreens/registries'
import { CustomerCard, VrelmontCustomerCard } from './app/components'

registerGenericTreeComponent('CustomerCard', CustomerCard)
registerGenericTreeComponent('VrelmontCustomerCard', VrelmontCustomerCard)

// Other extensions find this export with `getExtension`.
export { LoyaltyCard } from './app/components'
export { appWillMount, middleware } from './app/lifecycle'
export { reducer } from './app/state'
export { brivola } from './app/texts'
