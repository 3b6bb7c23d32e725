import type { Entries } from '@app/kit'

export const entries = {
  'EXTENSION_ID.EntryRow': () => ({ title: { fontWeight: 'bold' } }),
} satisfies Entries
