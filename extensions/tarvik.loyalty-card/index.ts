import { registerGenericTreeComponent } from 'tarvik.loyalty/app/configuredScreens/registries'
import { CustomerCard, VrelmontCustomerCard } from './app/components'

registerGenericTreeComponent('CustomerCard', CustomerCard)
registerGenericTreeComponent('VrelmontCustomerCard', VrelmontCustomerCard)

// Some builds lack this extension. Other extensions must use `getExtension` instead of importing this file.
export { LoyaltyCard } from './app/components'
export { appWillMount, middleware } from './app/lifecycle'
export { reducer } from './app/state'
export { brivola } from './app/texts'
