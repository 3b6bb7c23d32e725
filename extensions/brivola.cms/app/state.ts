import { REHYDRATE, type Rehydrate } from '@app/framework'
import { type AnyRecord, collection, entry, keyed, type Options, readList, type State, storage } from '@app/resources'
import { preventStateRehydration } from 'brivola.redux/app/preventStateRehydration'
import { combineReducers } from 'redux'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import { AUDIO_ATTACHMENTS_SCHEMA, CATEGORIES_SCHEMA, ext, IMAGE_ATTACHMENTS_SCHEMA, VIDEO_ATTACHMENTS_SCHEMA } from './names'

export const PermissionStatus = { APPROVED: 'approved', DENIED: 'denied' } as const

interface LocationPermission {
  permission?: (typeof PermissionStatus)[keyof typeof PermissionStatus]
  /** Set once the app has asked again for a denied location permission. Reset when the permission changes. */
  secondPrompt?: boolean
}

/** A screen's category and sort order, kept until the app closes. Each screen chooses its own field names. */
type ScreenState = AnyRecord

export interface Category {
  id: string
  name: string
  schema?: { id: string }
}

type Query = Record<string, unknown>

const keyedBy = (keyOf: (query: Query) => string, schema: string, options: Options) =>
  keyed(
    ({ meta }) => (meta.schema === schema ? keyOf(meta.params.query ?? {}) : ''),
    () => collection(schema, '', options),
  )

export const childCategories = () =>
  keyedBy(query => String(query['filter[parent]'] ?? ''), CATEGORIES_SCHEMA, { expirationTime: 2 * 60 * 60 })

/** Adds the search text to the key of a list, so that search results are stored separately from the whole list. */
const withSearch = (key: string, search: unknown): string => (key && search ? `${key}_${search}` : key)

export const categoryKey = (query: Query): string => withSearch(String(query['filter[categories]'] ?? ''), query.query)

/**
 * Creates the reducer for one schema's content. It stores a separate list for each category and each search within a category.
 */
export const cmsCollection = (schema: string, options: Options = { expirationTime: 15 * 60 }) =>
  keyedBy(categoryKey, schema, options)

/** Returns the key under which the list for a group and filter values is stored. */
export const filterKey = ({ group_id: group, filter, query }: Query): string =>
  withSearch(`${group ? `${group}_` : ''}${generateFilterKey(filter)}`, query)

export const filteredCollection = (schema: string) => keyedBy(filterKey, schema, { expirationTime: 15 * 60 })

const SET_SCREEN_STATE = ext('SET_SCREEN_STATE')
const CLEAR_SCREEN_STATE = ext('CLEAR_SCREEN_STATE')
const UPDATE_LOCATION_PERMISSION = ext('UPDATE_LOCATION_PERMISSION')
const UPDATE_SECOND_PROMPT = ext('UPDATE_SECOND_PROMPT')

export const setScreenState = (screenId: string, screenState: ScreenState) => ({ type: SET_SCREEN_STATE, screenId, screenState })
export const clearScreenState = (screenId: string) => ({ type: CLEAR_SCREEN_STATE, screenId })
export const updateLocationPermission = (permission: LocationPermission['permission']) => ({
  type: UPDATE_LOCATION_PERMISSION,
  permission,
})
export const updateSecondPromptStatus = (secondPrompt: boolean) => ({ type: UPDATE_SECOND_PROMPT, secondPrompt })

function screenState(
  state: Record<string, ScreenState> = {},
  action: ReturnType<typeof setScreenState | typeof clearScreenState>,
): Record<string, ScreenState> {
  if (action.type !== SET_SCREEN_STATE && action.type !== CLEAR_SCREEN_STATE) return state
  if (!action.screenId) throw new Error(`Invalid action of type '${action.type}': invalid screenId.`)
  return { ...state, [action.screenId]: action.type === SET_SCREEN_STATE ? action.screenState : {} }
}

function permissionStatus(
  state: LocationPermission = { secondPrompt: false },
  action: Rehydrate | ReturnType<typeof updateLocationPermission | typeof updateSecondPromptStatus>,
): LocationPermission {
  if (action.type === REHYDRATE) return { ...action.payload?.[ext()]?.permissionStatus }
  if (action.type === UPDATE_LOCATION_PERMISSION) return { ...state, permission: action.permission }
  if (action.type === UPDATE_SECOND_PROMPT) return { ...state, secondPrompt: action.secondPrompt }
  return state
}

export const reducer = combineReducers({
  categories: storage(CATEGORIES_SCHEMA),
  images: storage(IMAGE_ATTACHMENTS_SCHEMA),
  videos: storage(VIDEO_ATTACHMENTS_SCHEMA),
  audio: storage(AUDIO_ATTACHMENTS_SCHEMA),
  childCategories: childCategories(),
  permissionStatus,
  screenState: preventStateRehydration(screenState),
})

const slice = (state: State): ReturnType<typeof reducer> => state['brivola.cms']
const noScreenState: ScreenState = {}

export const getCategories = (state: State, parentId: string | number): Category[] =>
  readList<Category>(entry(slice(state).childCategories, parentId), state)
export const getLocationPermissionStatus = (state: State): LocationPermission => slice(state).permissionStatus
export const getScreenState = (state: State, screenId: string): ScreenState =>
  entry(slice(state).screenState, screenId) ?? noScreenState
