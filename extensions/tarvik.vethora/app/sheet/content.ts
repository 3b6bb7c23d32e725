import { type Entries, include, variable } from '@app/kit'

/** Lists that the client puts together himself, and the page of licences. */
export const contentEntries: Entries = {
  'tarvik.cms.GenericListScreen': () => ({
    refreshControl: { [include]: ['refreshControl'] },
    text: { color: variable('text.color') },
  }),
  'tarvik.cms.CmsEditScreen': () => ({
    removeButton: {
      button: { backgroundColor: 'transparent', borderColor: variable('primaryButtonBorderColor') },
      text: { color: variable('text.color') },
    },
  }),
  'tarvik.license.LicenseScreen': () => ({
    featuredColor: variable('featuredColor'),
    backgroundColor: variable('backgroundColor'),
    textColor: variable('text.color'),
  }),
}
