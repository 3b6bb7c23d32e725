import { type Entries, include, readableOn, variable } from '@app/kit'
import { shadedBackground, shadedListRow } from './shared'

/** Styles of the client's pages, web pages, lists configured by the client, and the licences. */
export const pageEntries = {
  'tarvik.page.PagesListScreen': () => ({
    refreshControl: { [include]: ['refreshControl'] },
    listStyle: {},
    itemContainer: shadedListRow(),
    title: { color: readableOn(shadedBackground() ?? '', variable('featuredColor'), variable('text.color')) },
    subtitle: { fontSize: variable('text.fontSize') * 0.8, color: variable('text.color'), marginTop: 5 },
  }),
  'tarvik.page.PageScreen': () => ({ refreshControl: {} }),
  'tarvik.web-view.WebViewScreen': () => ({
    progressBarContainer: {
      [include]: ['fillParent'],
      width: '100%',
      height: '100%',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: variable('backgroundColor'),
    },
    progressBar: { color: variable('featuredColor') },
  }),
  'brivola.web-view.WebViewWithShareScreen': () => ({ container: { flex: 1 }, pdfStyle: { flex: 1 } }),
  'tarvik.cms.GenericListScreen': () => ({
    refreshControl: { [include]: ['refreshControl'] },
    text: { color: variable('text.color') },
  }),
  'tarvik.cms.CmsCreateScreen': () => ({ removeButton: {} }),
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
} satisfies Entries
