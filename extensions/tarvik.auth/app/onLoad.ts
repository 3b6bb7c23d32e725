import { AppInitQueue } from 'brivola.application/app/state/AppInitQueue'
import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { ext } from './names'
import { withLoginRequired } from './protectedScreens/withLoginRequired'
import { registerAuthModalScreens } from './stacks'

Decorators.registerDecorator(withLoginRequired, 4)

registerAuthModalScreens()

// The navigation isn't drawn until the stored session is restored.
AppInitQueue.addExtension(ext())
