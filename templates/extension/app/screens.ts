import { lazyScreen } from '@app/framework'

/** A shortcut opens them by their whole name: "EXTENSION_ID.EntriesScreen". For customers only: `loginRequired(lazyScreen(…))`. */
export const screens = {
  EntriesScreen: lazyScreen(() => import('./entries/EntriesScreen')),
  EntryScreen: lazyScreen(() => import('./entries/EntryScreen')),
}
