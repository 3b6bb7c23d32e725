import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { withScreenTracking } from './app/withScreenTracking'

export { middleware } from './app/middleware'

Decorators.registerDecorator(withScreenTracking, 5)
