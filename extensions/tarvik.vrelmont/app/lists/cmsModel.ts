import { createExt } from '@app/framework'
import { type Dispatch, entry, find, readOne, type State } from '@app/resources'
import { getClientId } from '@app/settings'

export const CMS_MODELS_SCHEMA = createExt('tarvik.cms')('models')

/** A field of a content model, such as "Opening hours". Each entry of the model has its own value for it. */
export interface CmsField {
  key: string
  name?: string
  type: 'text' | 'multiline-text' | 'number' | 'date' | 'datetime' | 'select' | 'url' | 'image' | 'file'
  required?: boolean
  hide_on_create?: boolean
  options?: { name: string; value: string | number }[]
}

/** The client's definition of one kind of content. The server may leave out any member. */
export interface CmsDefinition {
  fields?: CmsField[]
  style?: {
    background_color?: string | { key?: string; values?: Record<string, string> }
    name_text?: { color?: string }
    value_text?: { color?: string }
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
  /** Address of a web page that shows an entry. */
  html_layout?: string
  definition?: CmsDefinition
}

/** Loads the definition of one kind of content. */
export const fetchCmsModel = (cmsModelKey: string) => (dispatch: Dispatch) =>
  dispatch(find(CMS_MODELS_SCHEMA, '', { cmsModelKey, query: { client_id: getClientId(), type: CMS_MODELS_SCHEMA } }))

/** Returns a content model, with its load status. */
export const getCmsModel = (state: State, key: string): CmsModel => readOne(entry(state['tarvik.cms']?.modelsMap, key), state)
