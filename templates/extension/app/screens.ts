import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'
import { t } from './texts'

/**
 * Shortcuts use the full name, such as "EXTENSION_ID.EntryListScreen". With `loginRequired`, visitors have to sign in first.
 * A screen that no shortcut opens needs a title.
 */
export const screens = {
  EntryListScreen: loginRequired(lazyScreen(() => import('./entries/EntryListScreen'))),
  EntryDetailsScreen: loginRequired(lazyScreen(() => import('./entries/EntryDetailsScreen'))),
  EntryFormScreen: loginRequired(lazyScreen(() => import('./entries/EntryFormScreen'), { title: () => t('addEntry') })),
}
