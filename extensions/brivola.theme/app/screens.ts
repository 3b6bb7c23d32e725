import { lazyScreen } from '@app/framework'

export const screens = { ThemePickerScreen: lazyScreen(() => import('./ThemePickerScreen')) }
