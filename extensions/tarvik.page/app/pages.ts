import {
  collection,
  entry,
  find,
  type Id,
  isSameId,
  keyed,
  readList,
  readOne,
  registerResource,
  reloadOnChange,
  type State,
  storage,
  useResourceList,
} from '@app/resources'
import { API_ENDPOINT, getClientId } from '@app/settings'
import { combineReducers } from 'redux'
import { forceStateRehydration, oneGroupedBy } from 'tarvik.vrelmont/app/state/reducerParts'
import { ext } from './names'

export const PAGE_DATA_SCHEMA = ext('Page.GET_PAGES')
export const PAGE_SCHEMA = ext('Page.GET_PAGE')

/** A page that the client has written for the app. */
export interface AppPage {
  id: string
  name?: string
  subtitle?: string
  image?: string
  /** Contains HTML. */
  info?: string
  /** The address of a PDF that replaces the text. */
  file?: string
  /** Whether the content depends on the customer. Such a page needs a request of its own. */
  user_specific?: boolean
}

const NO_GROUP = 'filter_none'
const HOUR_S = 3600

const pages = combineReducers({
  data: storage(PAGE_DATA_SCHEMA),
  filteredPages: keyed(
    ({ meta }) => (meta.schema === PAGE_DATA_SCHEMA ? String(meta.params.query?.group_id ?? NO_GROUP) : ''),
    () => collection(PAGE_DATA_SCHEMA, '', { expirationTime: HOUR_S }),
  ),
  specificPagesStorage: storage(PAGE_SCHEMA),
  specificPages: oneGroupedBy(({ meta }) => String(meta.params.pageId ?? ''), PAGE_SCHEMA, {
    expirationTime: HOUR_S,
    isPersonal: true,
  }),
})

export const reducer = forceStateRehydration(ext(), pages)

export const fetchAppPages = (groupId = '') =>
  find(PAGE_DATA_SCHEMA, '', groupId ? { query: { type: PAGE_DATA_SCHEMA, group_id: groupId } } : {})
export const fetchAppPage = (pageId: string) => find(PAGE_SCHEMA, '', { pageId, query: { type: PAGE_SCHEMA } })

const slice = (state: State): ReturnType<typeof pages> => state['tarvik.page']

export const getPages = (state: State, groupId = ''): AppPage[] =>
  readList<AppPage>(entry(slice(state).filteredPages, groupId || NO_GROUP), state)
export const getPage = (state: State, pageId: Id, groupId = ''): AppPage | undefined =>
  getPages(state, groupId).find(({ id }) => isSameId(id, pageId))
/** Returns the page as the signed-in customer sees it. */
export const getAppPageById = (state: State, pageId: string): Partial<AppPage> =>
  readOne<Partial<AppPage>>(entry(slice(state).specificPages, pageId), state)

export const usePages = (groupId = '', reloadsOnVisit = false) =>
  useResourceList<AppPage>(state => state[ext() as 'tarvik.page'].filteredPages, {
    key: groupId || NO_GROUP,
    load: () => fetchAppPages(groupId),
    reloadsOnVisit,
  })

export function appDidMount(): void {
  const endpoint = `${API_ENDPOINT}/clients/${getClientId()}/app-page`
  registerResource({ schema: PAGE_DATA_SCHEMA, request: { endpoint: `${endpoint}/{?query*}` } })
  registerResource({ schema: PAGE_SCHEMA, request: { endpoint: `${endpoint}/{pageId}/{?query*}` } })
  reloadOnChange('language', PAGE_DATA_SCHEMA, PAGE_SCHEMA)
}
