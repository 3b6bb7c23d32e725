import { include, type Style, variable } from '@app/kit'
import { shadedListRow } from './shadedRow'

/** The client's pages, and web pages within the app. */
export function pageEntries(): Style {
  const { color, fontSize } = variable('text') ?? {}
  const featuredColor = variable('featuredColor')

  return {
    'tarvik.page.PagesListScreen': {
      refreshControl: { [include]: ['refreshControl'] },
      itemContainer: shadedListRow(),
      title: { color: featuredColor },
      subtitle: { fontSize: fontSize * 0.8, color, marginTop: 5 },
    },
    'tarvik.web-view.WebViewScreen': {
      progressBarContainer: {
        [include]: ['fillParent'],
        width: '100%',
        height: '100%',
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: variable('backgroundColor'),
      },
      progressBar: { color: featuredColor },
    },
    'brivola.web-view.WebViewWithShareScreen': { container: { flex: 1 }, pdfStyle: { flex: 1 } },
  }
}
