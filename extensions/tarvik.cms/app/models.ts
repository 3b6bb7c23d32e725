import {
  type AnyRecord,
  collection,
  type Dispatch,
  entry,
  find,
  keyed,
  one,
  readOne,
  registerResource,
  type State,
  storage,
} from '@app/resources'
import { API_ENDPOINT, getClientId } from '@app/shell'
import { combineReducers } from 'redux'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import { ext } from './names'

export const CMS_MODELS_SCHEMA = ext('models')
export const CMS_MODEL_INSTANCES_SCHEMA = ext('model-instances')
const expirationTime = 7200

/** One field of the entries of a model. */
export interface CmsField {
  key: string
  name?: string
  type: 'text' | 'multiline-text' | 'number' | 'date' | 'datetime' | 'select' | 'url' | 'image' | 'file'
  required?: boolean
  hide_on_create?: boolean
  options?: { name: string; value: string | number }[]
}

/** What the client has decided about one kind of content. It comes from outside: any member may be missing. */
export interface CmsDefinition {
  fields?: CmsField[]
  style?: {
    background_color?: string | { key?: string; values?: Record<string, string> }
    name_text?: object
    value_text?: object
    height?: number
  }
  header_components?: { name?: string; props?: { text?: string } }[]
  title?: string
  description?: string
  enable_instance_edit_by_user?: boolean
  enable_instance_remove_by_user?: boolean
  disable_detail_screen?: boolean
  show_details_requirements?: { source?: string; key?: string; alert?: { title?: string; message?: string } }[]
}

export interface CmsModel {
  key?: string
  /** A web page that shows an entry. */
  html_layout?: string
  definition?: CmsDefinition
}

export interface CmsInstance {
  id: string | number
  data?: AnyRecord
  images?: { key: string; image?: string }[]
  files?: { key: string; file?: string }[]
}

/** The list of a model's entries that a filter has found. */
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
    () => collection(CMS_MODEL_INSTANCES_SCHEMA, '', { expirationTime }),
  ),
})

export function registerModels(): void {
  const register = (schema: string, path: string) =>
    registerResource({ schema, request: { endpoint: `${API_ENDPOINT}/cms/${path}/{cmsModelKey}/{?query*}` } })
  register(CMS_MODELS_SCHEMA, 'model')
  register(CMS_MODEL_INSTANCES_SCHEMA, 'instances')
}

/** Loads the definition of one kind of content. */
export const fetchCmsModel = (cmsModelKey: string) => (dispatch: Dispatch) =>
  dispatch(find(CMS_MODELS_SCHEMA, '', { cmsModelKey, query: { client_id: getClientId(), type: CMS_MODELS_SCHEMA } }))

export const fetchCmsModelInstances = (cmsModelKey: string, query: Record<string, unknown> = {}) =>
  find(CMS_MODEL_INSTANCES_SCHEMA, '', { cmsModelKey, query: { ...query, type: CMS_MODEL_INSTANCES_SCHEMA } })

/** Carries how it is loaded; nothing when it was never asked for. */
export const getCmsModel = (state: State, key: string): CmsModel => readOne(entry(state['tarvik.cms']?.modelsMap, key), state)

/** What the server leaves empty counts as missing, so that its default holds. */
const filledIn = <V extends object>(record: V): V =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null)) as V

const listOf = <Item extends object>(items: Item[] | null | undefined): Item[] =>
  Array.isArray(items) ? items.filter(Boolean).map(filledIn) : []

/** A model's definition in a form that screens can rely on. */
export const definitionOf = ({ definition }: CmsModel): CmsDefinition => ({
  ...filledIn(definition ?? {}),
  fields: listOf(definition?.fields).map(field => ({ ...field, options: listOf(field.options) })),
})
