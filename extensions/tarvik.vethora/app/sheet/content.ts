import { include, type Style, variable } from '@app/kit'

/** Lists that the client puts together himself, and the page of licences. */
export function contentEntries(): Style {
  const textColor = variable('text.color')
  return {
    'tarvik.cms.GenericListScreen': { refreshControl: { [include]: ['refreshControl'] }, text: { color: textColor } },
    'tarvik.cms.CmsEditScreen': {
      removeButton: {
        button: { backgroundColor: 'transparent', borderColor: variable('primaryButtonBorderColor') },
        text: { color: textColor },
      },
    },
    'tarvik.license.LicenseScreen': {
      featuredColor: variable('featuredColor'),
      backgroundColor: variable('backgroundColor'),
      textColor,
    },
  }
}
