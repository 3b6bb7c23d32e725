import type { Entries as Looks } from '@app/kit'

/** Styles of this extension's components. Their types are derived from here. */
export const themeStyles = {
  // `minWidth` makes long words wrap.
  'EXTENSION_ID.EntryRow': () => ({ title: { fontWeight: 'bold', flex: 1, minWidth: 0 } }),
  'EXTENSION_ID.EntryDetailsScreen': () => ({ text: { padding: 16 } }),
} satisfies Looks
