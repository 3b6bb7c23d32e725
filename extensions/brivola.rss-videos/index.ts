import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { ext } from './app/names'
import { screens } from './app/screens'

export { reducer } from './app/state'
export { screens }

ModalScreens.registerModalScreens([{ name: ext('VideoDetails'), component: screens.VideoDetails }])
