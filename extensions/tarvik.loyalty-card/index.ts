import { registerGenericTreeComponent } from 'tarvik.loyalty/app/configuredScreens/registries'
import { CustomerCard } from './app/components'

registerGenericTreeComponent('CustomerCard', CustomerCard)

// For the framework

export { appWillMount } from './app/lifecycle'
export { middleware } from './app/middleware'
export { reducer } from './app/state/reducer'
export { brivola } from './app/translations'

// For other extensions

export { LoyaltyCard, VrelmontCustomerCard } from './app/components'
