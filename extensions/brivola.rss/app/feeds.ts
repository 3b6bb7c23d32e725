import { collection, type Dispatch, find, keyed, next, type State } from '@app/resources'
import { getExtensionServiceUrl } from '@app/settings/selectors'
import { getAppId } from 'brivola.application/app/start/appInfo'
import { getShortcut } from 'brivola.application/app/state/selectors'

const headers = { Accept: 'application/vnd.api+json', 'Content-Type': '' }
const QUARTER_OF_AN_HOUR_S = 900
const PAGE_SIZE = 20

/** Returns the address from which the app loads feeds: a proxy server, never the feed's own server. */
export const buildFeedUrl = (state: State, schema: string): string =>
  `${getExtensionServiceUrl(state, 'brivola.application', 'proxy')}/v1/apps/${getAppId()}/proxy/resources/${schema}{?query*}`

/** Loads the first page of a shortcut's feed. */
export const loadFeed =
  (schema: string, tag: string, shortcutId: string, options: { pageLimit?: number } = {}) =>
  (dispatch: Dispatch, getState: () => State) => {
    const state = getState()
    const query = {
      'filter[url]': getShortcut(state, shortcutId)?.settings?.feedUrl,
      'page[limit]': options.pageLimit || PAGE_SIZE,
    }
    return dispatch(find({ schema, request: { endpoint: buildFeedUrl(state, schema), headers } }, tag, { query }))
  }

export const loadNextFeedPage = (list: object, furtherHeaders: Record<string, string> = {}) =>
  next(list, { ...headers, ...furtherHeaders })

/** Creates a reducer that stores the lists of one schema, each under the URL of its feed. */
export const rssFeed = (schema: string, tag: string) =>
  keyed(
    ({ meta }) => (meta.schema === schema ? String(meta.params.query?.['filter[url]'] ?? '') : ''),
    () => collection(schema, tag, { expirationTime: QUARTER_OF_AN_HOUR_S }),
  )
