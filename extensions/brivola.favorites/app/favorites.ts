import { changeStored, readStored } from '@app/device/storage/changeStored'
import { onStoredElsewhere } from '@app/device/storage/otherTabs'
import {
  clear,
  type Dispatch,
  entry,
  find,
  hasType,
  type Id,
  isSameId,
  kindOf,
  type Params,
  readRecord,
  type State,
} from '@app/resources'
import { combineReducers, type Middleware } from 'redux'
import { ext } from './names'

interface FavoriteRecord {
  id: Id
  /** When the item was added, in milliseconds. */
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
/** Puts the favourites stored on the device into the store. */
const loadStoredFavorites = (schema: string, data: FavoriteRecord[]) => ({ type: LOAD_STORED_FAVORITES, schema, data })
export const saveFavorite = (data: FavoriteRecord, schema: string) => ({ type: SAVE_FAVORITE_ITEM, data, schema })
export const deleteFavorite = (id: Id, schema: string) => ({ type: DELETE_FAVORITE_ITEM, id, schema })

type Change = ReturnType<typeof saveFavorite | typeof deleteFavorite>

const isChange = (action: unknown): action is Change =>
  hasType<typeof saveFavorite | typeof deleteFavorite>(action, SAVE_FAVORITE_ITEM, DELETE_FAVORITE_ITEM)

/** An item that is added twice keeps its position in the list. */
function changeList(list: FavoriteRecord[], action: Change): FavoriteRecord[] {
  if (!('data' in action)) return list.filter(({ id }) => !isSameId(id, action.id))
  return list.some(({ id }) => isSameId(id, action.data.id)) ? list : [...list, action.data]
}

const schemas = (
  state: Record<string, boolean> = {},
  action: ReturnType<typeof loadFavoritesSchemas>,
): Record<string, boolean> => (action.type === LOAD_FAVORITES_SCHEMAS ? { ...action.favoritesSchemas } : state)

function favoriteItems(state: FavoriteItems = {}, action: Change | ReturnType<typeof loadStoredFavorites>): FavoriteItems {
  if (hasType<typeof loadStoredFavorites>(action, LOAD_STORED_FAVORITES)) return { ...state, [action.schema]: action.data }
  return isChange(action) ? { ...state, [action.schema]: changeList(entry(state, action.schema) ?? [], action) } : state
}

export const reducer = combineReducers({ schemas, favoriteItems })

const slice = (state: State): ReturnType<typeof reducer> => state['brivola.favorites']

export const getFavoritesSchemas = (state: State) => slice(state).schemas
export const isFavoritesSchema = (state: State, schema: string): boolean => entry(slice(state).schemas, schema) === true
export const getFavoriteItems = (state: State) => slice(state).favoriteItems
export const getFavoriteCollection = (schema: string, state: State): FavoriteRecord[] | undefined =>
  entry(slice(state).favoriteItems, schema)
export const isFavoriteItem = (state: State, schema: string, itemId: Id): boolean =>
  getFavoriteCollection(schema, state)?.some(({ id }) => isSameId(id, itemId)) ?? false
/** Returns the favourites whose records are loaded, in the order they were added. */
export const readFavorites = <R>(schema: string, state: State): R[] =>
  (getFavoriteCollection(schema, state) ?? []).flatMap(({ id }) => readRecord<R>(schema, id, state) ?? [])

/** Loads the places or videos that are favourites. `favorites` contains only their ids. */
export const fetchFavoritesData = (schema: string, favorites: FavoriteRecord[], options: Params = {}, tag = FAVORITES_TAG) =>
  favorites.length
    ? find(schema, tag, { ...options, query: { 'filter[id]': favorites.map(({ id }) => id).join(',') } })
    : clear(schema, tag)

const readList = (stored: unknown): FavoriteRecord[] =>
  Array.isArray(stored) ? stored.filter(record => record?.id !== undefined && record.id !== null) : []

/** The latest change to each schema's favourites. */
const latest = new Map<string, Change>()

/** Adds each change to the stored list. Storing this tab's whole list would undo the changes of other browser tabs. */
export const middleware: Middleware =
  ({ dispatch }) =>
  next =>
  action => {
    const result = next(action)
    if (isChange(action)) {
      latest.set(action.schema, action)
      changeStored(action.schema, stored => changeList(readList(stored), action)).then(
        // If the customer has tapped again in the meantime, this list is outdated and ignored.
        list => {
          if (latest.get(action.schema) === action) dispatch(loadStoredFavorites(action.schema, list))
        },
        error => console.warn(`The favourites could not be stored: ${kindOf(error)}`),
      )
    }
    return result
  }

/** Restores the favourites of one schema, and keeps them up to date with other browser tabs. */
export const restoreFavorites = (schema: string) => async (dispatch: Dispatch) => {
  const restore = async () => {
    const stored = await readStored(schema).catch(() => null)
    dispatch(loadStoredFavorites(schema, readList(stored)))
  }
  onStoredElsewhere(schema, restore)
  await restore()
}
