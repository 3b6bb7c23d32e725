import { lazyScreen } from '@app/framework'

/**
 * Shortcuts use the full name, such as "EXTENSION_ID.EntriesScreen". For screens that require a login, use
 * `loginRequired(lazyScreen(…))`. A screen that no shortcut opens needs a title: `lazyScreen(…, { title: () => t('title') })`.
 */
export const screens = {
  EntriesScreen: lazyScreen(() => import('./entries/EntriesScreen')),
  EntryScreen: lazyScreen(() => import('./entries/EntryScreen')),
}
