import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const entries = () => import('./entries/entryScreens')

export const screens = {
  GenericListScreen: loginRequired(lazyScreen(async () => ({ default: (await entries()).GenericListScreen }))),
  CmsDetailsScreen: loginRequired(lazyScreen(async () => ({ default: (await entries()).CmsDetailsScreen }))),
  CmsCreateScreen: loginRequired(lazyScreen(async () => ({ default: (await entries()).CmsCreateScreen }))),
  CmsEditScreen: loginRequired(lazyScreen(async () => ({ default: (await entries()).CmsEditScreen }))),
}
