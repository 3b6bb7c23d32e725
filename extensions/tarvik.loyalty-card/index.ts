import { registerGenericTreeComponent } from 'tarvik.loyalty/app/configuredScreens/registries'
import { CustomerCard, VrelmontCustomerCard } from './app/components'

registerGenericTreeComponent('CustomerCard', CustomerCard)
registerGenericTreeComponent('VrelmontCustomerCard', VrelmontCustomerCard)

// Other extensions find these exports with `getExtension`, because a build may lack this extension.
export { LoyaltyCard } from './app/components'
export { appWillMount, middleware } from './app/lifecycle'
export { reducer } from './app/state'
export { brivola } from './app/texts'
