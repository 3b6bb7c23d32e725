import { collection, find, path, registerResource, type State, storage } from '@app/resources'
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

/** Stores each record once, in `records`. The list only contains the records' ids. */
export const reducer = combineReducers({ records: storage(ENTRIES), list: collection(ENTRIES) })

export const getEntries = (state: State) => state.EXTENSION_ID.list

export const registerEntries = () =>
  registerResource({
    schema: ENTRIES,
    request: { endpoint: `${API_ENDPOINT}${path`/clients/${getClientId()}/FEATURE-entries/`}{?query*}` },
  })

export const fetchEntries = () => find(ENTRIES, '', { query: { limit: PAGE_SIZE } })
