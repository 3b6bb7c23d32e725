import {
  type AnyRecord,
  collection,
  entry,
  find,
  keyed,
  one,
  readList,
  registerResource,
  reloadOnChange,
  type State,
  storage,
  type Thunk,
  watchList,
} from '@app/resources'
import { API_ENDPOINT } from '@app/settings'
import { combineReducers } from 'redux'
import { CMS_MODELS_SCHEMA, type CmsDefinition, type CmsModel } from 'tarvik.vrelmont/app/lists/cmsModel'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import { ext } from './names'

export const CMS_MODEL_INSTANCES_SCHEMA = ext('model-instances')
const expirationTime = 7200

export interface CmsInstance {
  id: string | number
  data?: AnyRecord
  images?: { key: string; image?: string }[]
  files?: { key: string; file?: string }[]
}

/** The key under which a model's entries for a filter are stored. */
export const instanceKey = (modelKey: string, filter?: unknown) => `${modelKey}_${generateFilterKey(filter)}`

export const reducer = combineReducers({
  models: storage(CMS_MODELS_SCHEMA),
  modelsMap: keyed(
    ({ meta }) => (meta.schema === CMS_MODELS_SCHEMA ? String(meta.params?.cmsModelKey ?? '') : ''),
    () => one(CMS_MODELS_SCHEMA, '', { expirationTime }),
  ),
  instances: storage(CMS_MODEL_INSTANCES_SCHEMA),
  groupedInstances: keyed(
    ({ meta: { schema, params } }) =>
      schema === CMS_MODEL_INSTANCES_SCHEMA ? instanceKey(String(params.cmsModelKey), params.query?.filter) : '',
    // Some entries are a customer's own, such as their requests.
    () => collection(CMS_MODEL_INSTANCES_SCHEMA, '', { expirationTime, isPersonal: true }),
  ),
})

export function registerModels(): void {
  const register = (schema: string, path: string) =>
    registerResource({ schema, request: { endpoint: `${API_ENDPOINT}/cms/${path}/{cmsModelKey}/{?query*}` } })
  register(CMS_MODELS_SCHEMA, 'model')
  register(CMS_MODEL_INSTANCES_SCHEMA, 'instances')
  reloadOnChange('language', CMS_MODELS_SCHEMA, CMS_MODEL_INSTANCES_SCHEMA)
}

export const fetchCmsModelInstances = (cmsModelKey: string, query: Record<string, unknown> = {}) =>
  find(CMS_MODEL_INSTANCES_SCHEMA, '', { cmsModelKey, query: { ...query, type: CMS_MODEL_INSTANCES_SCHEMA } })

const fetchAll = (cmsModelKey: string) => fetchCmsModelInstances(cmsModelKey, { filter: '' })
const getAll =
  (cmsModelKey: string) =>
  (state: State): CmsInstance[] =>
    readList(entry(state['tarvik.cms'].groupedInstances, instanceKey(cmsModelKey, '')), state)

/** Loads all of a model's entries. Resolves with undefined if that fails. */
export const loadEntries =
  (cmsModelKey: string): Thunk<Promise<CmsInstance[] | undefined>> =>
  async (dispatch, getState) => {
    try {
      await dispatch(fetchAll(cmsModelKey))
      return getAll(cmsModelKey)(getState())
    } catch {
      return undefined
    }
  }

export const watchEntries = (cmsModelKey: string) => watchList(getAll(cmsModelKey), () => fetchAll(cmsModelKey))

const listOf = <Item extends object>(items?: Item[]): Item[] => (Array.isArray(items) ? items.filter(Boolean) : [])

/** Returns a model's definition. Missing lists are empty, so that screens need no checks. */
export const definitionOf = ({ definition }: CmsModel): CmsDefinition => ({
  ...definition,
  // A field without a key can't hold a value.
  fields: listOf(definition?.fields)
    .filter(({ key }) => key)
    .map(field => ({ ...field, options: listOf(field.options) })),
  show_details_requirements: listOf(definition?.show_details_requirements),
})
