import { collection, find, type Id, path, readList, registerResource, reloadOnChange, type State, storage } from '@app/resources'
import { API_ENDPOINT, getClientId } from '@app/settings'
import { apiRemoval, apiRepeated, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { combineReducers } from 'redux'
import { ext } from '../names'

export interface Entry {
  id: string
  title: string
  text?: string
}

export const ENTRIES = ext('entries')
const PAGE_SIZE = 20

/** `records` stores each entry once, and `list` only contains ids. `isPersonal` empties the list when somebody else signs in. */
export const reducer = combineReducers({
  records: storage(ENTRIES),
  list: collection(ENTRIES, '', { expirationTime: 15 * 60, isPersonal: true }),
})

export const getEntries = (state: State) => readList<Entry>(state.EXTENSION_ID.list, state)
export const fetchEntries = () => find(ENTRIES, '', { query: { limit: PAGE_SIZE } })

const addressOf = (id: Id) => path`/clients/${getClientId()}/entries/${id}/`
export const fetchEntry = (id: Id) => apiRequest<Entry>(addressOf(id))
export const hasArrived = ({ id }: Entry) =>
  fetchEntry(id).then(
    () => true,
    () => false,
  )

/** The app chooses the id, so that a repeated request can't add the entry twice. */
export const saveEntry = ({ id, ...body }: Entry) => apiRepeated(() => apiRequest(addressOf(id), { method: 'PUT', body }))

/** Also succeeds if the entry has already been removed. */
export const removeEntry = (id: Id) => apiRemoval(() => apiRequest(addressOf(id), { method: 'DELETE' }))

export function appDidMount(): void {
  registerResource({
    schema: ENTRIES,
    request: { endpoint: `${API_ENDPOINT}${path`/clients/${getClientId()}/entries/`}{?query*}` },
  })
  // Also reloads the entries if the customer chooses another country.
  reloadOnChange('language', ENTRIES)
}
