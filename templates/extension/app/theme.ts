import type { Entries as Looks } from '@app/kit'

/** How this extension's components look. They know the parts of their entries from here. */
export const themeStyles = {
  'EXTENSION_ID.EntryRow': () => ({ title: { fontWeight: 'bold' } }),
  'EXTENSION_ID.EntryScreen': () => ({ text: { padding: 16 } }),
} satisfies Looks
