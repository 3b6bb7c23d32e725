import { collection, entry, find, keyed, readList, registerResource, reloadOnChange, type State, storage } from '@app/resources'
import { API_ENDPOINT } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { combineReducers } from 'redux'
import { createKeyManager } from 'tarvik.loyalty/app/state/reducer'
import { DIGITAL_RECEIPTS_SCHEMA, RECEIPT_ARCHIVE_SCHEMA } from './names'
import type { ArchivedReceipt, DigitalReceipt } from './receipts'

const options = { expirationTime: 15 * 60, isPersonal: true }

export const reducer = combineReducers({
  archivedReceipts: storage(RECEIPT_ARCHIVE_SCHEMA),
  allArchivedReceipts: collection(RECEIPT_ARCHIVE_SCHEMA, '', options),
  digitalReceipts: storage(DIGITAL_RECEIPTS_SCHEMA),
  /** Stores a separate list for each combination of filter and sort order. */
  digitalReceiptsCollection: keyed(createKeyManager(DIGITAL_RECEIPTS_SCHEMA), () =>
    collection(DIGITAL_RECEIPTS_SCHEMA, '', options),
  ),
})

const slice = (state: State): ReturnType<typeof reducer> => state['tarvik.invoice']

export const fetchArchivedReceipts = () => find(RECEIPT_ARCHIVE_SCHEMA, '', { query: { type: RECEIPT_ARCHIVE_SCHEMA } })

/** Loads all digital receipts at once. A page size in the query is ignored. */
export const fetchDigitalReceipts = ({ limit: _, ...query }: Record<string, unknown> = {}) =>
  find(DIGITAL_RECEIPTS_SCHEMA, '', { query: { ordering: '', filter: '{}', ...query, type: DIGITAL_RECEIPTS_SCHEMA } })

export const getArchivedReceipts = (state: State): ArchivedReceipt[] =>
  readList<ArchivedReceipt>(slice(state).allArchivedReceipts, state)

export const getDigitalReceipts = (state: State, filterKey = 'filter_none'): DigitalReceipt[] =>
  readList<DigitalReceipt>(entry(slice(state).digitalReceiptsCollection, filterKey), state)

export const selectHideInvoiceFocusFrame = (state: State): boolean =>
  getVrelSettings(state, 'receipt')?.hide_invoice_focus_frame ?? false

export function appDidMount(): void {
  const register = (schema: string, path: string) =>
    registerResource({ schema, request: { endpoint: `${API_ENDPOINT}${path}{?query*}` } })
  register(RECEIPT_ARCHIVE_SCHEMA, '/receipt/archive/')
  register(DIGITAL_RECEIPTS_SCHEMA, '/receipt/digital/')
  reloadOnChange('points', DIGITAL_RECEIPTS_SCHEMA)
}
