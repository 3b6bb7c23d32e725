import {
  collection,
  find,
  type Id,
  keyed,
  path,
  readRecord,
  registerResource,
  reloadOnChange,
  type State,
  storage,
} from '@app/resources'
import { API_ENDPOINT, getClientId } from '@app/settings'
import { combineReducers } from 'redux'
import { ext } from '../names'

export interface Entry {
  id: number
  title: string
  text: string
}

const ENTRIES = ext('entries')
const PAGE_SIZE = 20

/** `records` stores each record once. `list` and `opened` only contain ids. `opened` is for single entries, by their id. */
export const reducer = combineReducers({
  records: storage(ENTRIES),
  list: collection(ENTRIES, '', { expirationTime: 15 * 60 }),
  opened: keyed(
    ({ meta }) => (meta.schema === ENTRIES && meta.tag === 'opened' ? String(meta.params.id) : ''),
    () => collection(ENTRIES, 'opened'),
  ),
})

export const getEntries = (state: State) => state.EXTENSION_ID.list
export const getOpened = (state: State) => state.EXTENSION_ID.opened
export const getEntry = (id: Id) => (state: State) => readRecord<Entry>(ENTRIES, id, state)

export function registerEntries(): void {
  registerResource({
    schema: ENTRIES,
    request: { endpoint: `${API_ENDPOINT}${path`/clients/${getClientId()}/FEATURE-entries/`}{?query*}` },
  })
  // Also reloads the entries if the customer chooses another country.
  reloadOnChange('language', ENTRIES)
}

export const fetchEntries = () => find(ENTRIES, '', { query: { limit: PAGE_SIZE } })
export const fetchEntry = (id: Id) => find(ENTRIES, 'opened', { id, query: { 'filter[id]': id } })
