import { additions } from 'brivola.navigation/app/additions'
import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { ext } from './names'
import { globalNavigationBarItems } from './navigation/headerItems'
import { withDisabledBackButton } from './navigation/withDisabledBackButton'
import { OfflineModeScreen, withOfflineMode } from './offline/OfflineModeScreen'

additions.headerItems = () => globalNavigationBarItems()

// Innermost: whoever is signed out is led to the login before a screen says that it is offline.
Decorators.registerDecorator(withOfflineMode, 1)
ModalScreens.registerModalScreens([{ name: ext('OfflineModeScreen'), component: withDisabledBackButton(OfflineModeScreen) }])
