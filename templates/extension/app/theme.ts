import type { Entries as Looks } from '@app/kit'

/** Styles of this extension's components. Their types are derived from here. */
export const themeStyles = {
  'EXTENSION_ID.EntryRow': () => ({ title: { fontWeight: 'bold' } }),
  'EXTENSION_ID.EntryDetailsScreen': () => ({ text: { padding: 16 } }),
} satisfies Looks
