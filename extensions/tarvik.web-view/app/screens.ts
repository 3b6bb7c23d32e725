import { lazyScreen } from '@app/framework'

export const screens = { WebViewScreen: lazyScreen(() => import('./page/ClientPageScreen')) }
