import { additions } from 'brivola.navigation/app/additions'
import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { ext } from './names'
import { globalNavigationBarItems } from './navigation/headerItems'
import { withDisabledBackButton } from './navigation/withDisabledBackButton'
import { OfflineModeScreen, withOfflineMode } from './offline/OfflineModeScreen'

additions.headerItems = () => globalNavigationBarItems()

// Rank 1 makes the login check run first: signed-out visitors see the login, not the message that they are offline.
Decorators.registerDecorator(withOfflineMode, 1)
ModalScreens.registerModalScreens([{ name: ext('OfflineModeScreen'), component: withDisabledBackButton(OfflineModeScreen) }])
