import { lazyScreen } from '@app/framework'

/** A shortcut opens them by their whole name: "EXTENSION_ID.StartScreen". */
export const screens = {
  StartScreen: lazyScreen(() => import('./start/StartScreen')),
}
