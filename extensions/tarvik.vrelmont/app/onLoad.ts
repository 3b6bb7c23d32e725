import { additions } from 'brivola.navigation/app/additions'
import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { ext } from './names'
import { globalNavigationBarItems } from './navigation/headerItems'
import { withDisabledBackButton } from './navigation/withDisabledBackButton'
import { OfflineModeScreen, withOfflineMode } from './offline/OfflineModeScreen'

additions.headerItems = () => globalNavigationBarItems()

// Runs after the login check, so that signed-out visitors see the login, not the offline message.
Decorators.registerDecorator(withOfflineMode, 1)
ModalScreens.registerModalScreens([{ name: ext('OfflineModeScreen'), component: withDisabledBackButton(OfflineModeScreen) }])
