import {
  collection,
  find,
  type Id,
  isLost,
  path,
  readList,
  registerResource,
  reloadOnChange,
  type State,
  storage,
} from '@app/resources'
import { API_ENDPOINT, getClientId } from '@app/settings'
import { apiRemoval, apiRequest } from 'brivola.application/app/customer/apiRequest'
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
/** Compares all fields, because an earlier attempt may have arrived instead of this one. */
export const hasArrived = ({ id, ...sent }: Entry) =>
  fetchEntry(id).then(
    saved => (Object.keys(sent) as (keyof typeof sent)[]).every(name => saved[name] === sent[name]),
    () => false,
  )

/**
 * The app chooses the id, so that another attempt can't add the entry twice. Doesn't repeat the request by itself, because the
 * customer may have removed the entry meanwhile.
 */
export async function saveEntry(entry: Entry): Promise<void> {
  const { id, ...body } = entry
  try {
    await apiRequest(addressOf(id), { method: 'PUT', body })
  } catch (error) {
    if (!isLost(error) || !(await hasArrived(entry))) throw error
  }
}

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
