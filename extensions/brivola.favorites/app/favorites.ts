import { storage } from '@app/device/storage'
import { clear, type Dispatch, entry, find, hasType, type Id, kindOf, type Params, readRecord, type State } from '@app/resources'
import { combineReducers, type Middleware } from 'redux'
import { ext } from './names'

interface FavoriteRecord {
  id: Id
  /** When it was marked, in milliseconds. */
  timestamp: number
}

type FavoriteItems = Record<string, FavoriteRecord[]>

const LOAD_FAVORITES_SCHEMAS = ext('LOAD_FAVORITES_SCHEMAS')
const LOAD_STORED_FAVORITES = ext('LOAD_STORED_FAVORITES')
const SAVE_FAVORITE_ITEM = ext('SAVE_FAVORITE_ITEM')
const DELETE_FAVORITE_ITEM = ext('DELETE_FAVORITE_ITEM')

export const FAVORITES_TAG = 'favorite'

export const loadFavoritesSchemas = (favoritesSchemas: Record<string, boolean>) => ({
  type: LOAD_FAVORITES_SCHEMAS,
  favoritesSchemas,
})
/** What the device has kept: joins behind what the customer has marked since the start. */
const loadStoredFavorites = (schema: string, data: FavoriteRecord[]) => ({ type: LOAD_STORED_FAVORITES, schema, data })
export const saveFavorite = (data: FavoriteRecord, schema: string) => ({ type: SAVE_FAVORITE_ITEM, data, schema })
export const deleteFavorite = (id: Id, schema: string) => ({ type: DELETE_FAVORITE_ITEM, id, schema })

const firstOfEach = (records: FavoriteRecord[]) =>
  records.filter(({ id }, index) => records.findIndex(other => other.id === id) === index)

type Change = ReturnType<typeof saveFavorite | typeof loadStoredFavorites | typeof deleteFavorite>

const schemas = (
  state: Record<string, boolean> = {},
  action: ReturnType<typeof loadFavoritesSchemas>,
): Record<string, boolean> => (action.type === LOAD_FAVORITES_SCHEMAS ? { ...action.favoritesSchemas } : state)

function favoriteItems(state: FavoriteItems = {}, action: Change): FavoriteItems {
  const held = entry(state, action.schema) ?? []
  const withList = (list: FavoriteRecord[]) => ({ ...state, [action.schema]: list })
  if (action.type === SAVE_FAVORITE_ITEM) return withList(firstOfEach([...held, action.data]))
  if (action.type === LOAD_STORED_FAVORITES) return withList(firstOfEach([...held, ...action.data]))
  if (action.type === DELETE_FAVORITE_ITEM) return withList(held.filter(({ id }) => id !== action.id))
  return state
}

export const reducer = combineReducers({ schemas, favoriteItems })

const slice = (state: State): ReturnType<typeof reducer> => state['brivola.favorites']

export const getFavoritesSchemas = (state: State) => slice(state).schemas
export const isFavoritesSchema = (state: State, schema: string): boolean => entry(slice(state).schemas, schema) === true
export const getFavoriteItems = (state: State) => slice(state).favoriteItems
export const getFavoriteCollection = (schema: string, state: State): FavoriteRecord[] | undefined =>
  entry(slice(state).favoriteItems, schema)
export const isFavoriteItem = (state: State, schema: string, itemId: Id): boolean =>
  getFavoriteCollection(schema, state)?.some(({ id }) => id === itemId) ?? false
/** The marked items that are loaded, in the order of marking. */
export const readFavorites = <R>(schema: string, state: State): R[] =>
  (getFavoriteCollection(schema, state) ?? []).flatMap(({ id }) => readRecord<R>(schema, id, state) ?? [])

/** Asks the server for the marked items. */
export const fetchFavoritesData = (schema: string, favorites: FavoriteRecord[], options: Params = {}, tag = FAVORITES_TAG) =>
  favorites.length
    ? find(schema, tag, { ...options, query: { 'filter[id]': favorites.map(({ id }) => id).join(',') } })
    : clear(schema, tag)

/** The lists that were read from the device: before that, writing would lose what it holds. */
const readSchemas = new Set<string>()

const store = (schema: string, state: State) =>
  storage
    .setItem(schema, JSON.stringify(getFavoriteCollection(schema, state) ?? []))
    .catch(error => console.warn(`The favourites could not be stored: ${kindOf(error)}`))

/** Each change goes to the device at once. */
export const middleware: Middleware =
  ({ getState }) =>
  next =>
  action => {
    const result = next(action)
    const isChange = hasType<typeof saveFavorite | typeof deleteFavorite>(action, SAVE_FAVORITE_ITEM, DELETE_FAVORITE_ITEM)
    if (isChange && readSchemas.has(action.schema)) void store(action.schema, getState())
    return result
  }

/** What the device holds, as far as it is a list of favourites. */
async function readStored(schema: string): Promise<FavoriteRecord[]> {
  try {
    const stored = JSON.parse((await storage.getItem(schema)) ?? '[]')
    return Array.isArray(stored) ? stored.filter(record => record?.id !== undefined && record.id !== null) : []
  } catch {
    return []
  }
}

/** Brings back the favourites of one schema; from then on its changes are kept. */
export const restoreFavorites = (schema: string) => async (dispatch: Dispatch, getState: () => State) => {
  const stored = await readStored(schema)
  const hasChanged = getFavoriteCollection(schema, getState()) !== undefined
  dispatch(loadStoredFavorites(schema, stored))
  readSchemas.add(schema)
  if (hasChanged) await store(schema, getState())
}
