import { lazyScreen } from '@app/framework'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { ext } from './names'

export const screens = {
  WebViewScreen: lazyScreen(async () => ({ default: (await import('./WebViewScreen')).WebViewScreen })),
  WebViewWithShareScreen: lazyScreen(async () => ({ default: (await import('./WebViewScreen')).WebViewWithShareScreen })),
}

ModalScreens.registerModalScreens(Object.entries(screens).map(([name, component]) => ({ name: ext(name), component })))
