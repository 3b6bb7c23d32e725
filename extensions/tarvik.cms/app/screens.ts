import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const forms = () => import('./entries/EntryFormScreens')

export const screens = {
  GenericListScreen: loginRequired(lazyScreen(() => import('./entries/GenericListScreen'))),
  CmsDetailsScreen: loginRequired(lazyScreen(() => import('./entries/CmsDetailsScreen'))),
  CmsCreateScreen: loginRequired(lazyScreen(async () => ({ default: (await forms()).CmsCreateScreen }))),
  CmsEditScreen: loginRequired(lazyScreen(async () => ({ default: (await forms()).CmsEditScreen }))),
}
