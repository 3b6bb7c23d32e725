import { additions } from 'brivola.navigation/app/additions'
import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { ext } from './names'
import { globalNavigationBarItems } from './navigation/headerItems'
import { withDisabledBackButton } from './navigation/withDisabledBackButton'
import { OfflineModeScreen, withOfflineMode } from './offline/OfflineModeScreen'

additions.headerItems = () => globalNavigationBarItems()

// Rank 1 puts this decorator inside the login's, so that visitors see the login first, not the notice that a screen needs the
// internet.
Decorators.registerDecorator(withOfflineMode, 1)
ModalScreens.registerModalScreens([{ name: ext('OfflineModeScreen'), component: withDisabledBackButton(OfflineModeScreen) }])
