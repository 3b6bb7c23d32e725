import { lazyScreen } from '@app/framework'

export const screens = { SelectLanguageScreen: lazyScreen(() => import('./languages/SelectLanguageScreen')) }
