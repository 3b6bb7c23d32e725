import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { withLoginRequired } from './withLoginRequired'

Decorators.registerDecorator(withLoginRequired, 4)
