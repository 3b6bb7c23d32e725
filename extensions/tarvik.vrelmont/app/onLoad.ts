import { additions } from 'brivola.navigation/app/additions'
import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { ext } from './names'
import { globalNavigationBarItems } from './navigation/headerItems'
import { withDisabledBackButton } from './navigation/withDisabledBackButton'
import { OfflineModeScreen, withOfflineMode } from './offline/OfflineModeScreen'

additions.headerItems = () => globalNavigationBarItems()

// Rank 1 puts this decorator inside the one for the login. If a screen requires a login, visitors therefore see the login first,
// not the message that they are offline.
Decorators.registerDecorator(withOfflineMode, 1)
ModalScreens.registerModalScreens([{ name: ext('OfflineModeScreen'), component: withDisabledBackButton(OfflineModeScreen) }])
