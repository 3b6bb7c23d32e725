import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { withScreenTracking } from './withScreenTracking'

Decorators.registerDecorator(withScreenTracking, 5)
