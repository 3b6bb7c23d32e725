import { Decorators } from 'brivola.navigation/app/decorators/Decorators'
import { ModalScreens } from 'brivola.navigation/app/stacks/ModalScreens'
import { ext } from './names'
import { OfflineModeScreen } from './offline/OfflineModeScreen'
import { withDisabledBackButton } from './offline/withDisabledBackButton'
import { withOfflineMode } from './offline/withOfflineMode'

// Innermost: whoever is signed out is led to the login before a screen says that it is offline.
Decorators.registerDecorator(withOfflineMode, 1)
ModalScreens.registerModalScreens([{ name: ext('OfflineModeScreen'), component: withDisabledBackButton(OfflineModeScreen) }])
