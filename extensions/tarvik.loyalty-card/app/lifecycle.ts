import { setLoyaltyCard } from 'tarvik.loyalty/app/home/customerCard'
import { VrelmontCustomerCard } from './components'
import { registerResource } from './requests'

export function appWillMount(): void {
  registerResource()
  setLoyaltyCard(VrelmontCustomerCard)
}
