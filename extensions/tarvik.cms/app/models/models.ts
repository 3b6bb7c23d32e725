import { API_ENDPOINT, getClientId } from '@app/client'
import { type Dispatch, entry, find, keyed, one, readOne, registerResource, storage } from '@app/resources'
import { combineReducers } from 'redux'
import { ext } from '../names'

export const CMS_MODELS_SCHEMA = ext('models')
const KEPT_SECONDS = 7200

export const reducer = combineReducers({
  models: storage(CMS_MODELS_SCHEMA),
  modelsMap: keyed(
    ({ meta }) => (meta.schema === CMS_MODELS_SCHEMA ? String(meta.params?.cmsModelKey ?? '') : ''),
    () => one(CMS_MODELS_SCHEMA, '', { expirationTime: KEPT_SECONDS }),
  ),
})

export const registerModels = () =>
  registerResource({
    schema: CMS_MODELS_SCHEMA,
    request: {
      endpoint: `${API_ENDPOINT}/cms/model/{cmsModelKey}/{?query*}`,
      headers: { Accept: 'application/vnd.api+json' },
    },
  })

/** Loads the definition of one kind of content. */
export const fetchCmsModel = (cmsModelKey: string) => (dispatch: Dispatch) =>
  dispatch(find(CMS_MODELS_SCHEMA, '', { cmsModelKey, query: { client_id: getClientId(), type: CMS_MODELS_SCHEMA } }))

/** Carries how it is loaded; nothing when it was never asked for. */
export const getCmsModel = (state: any, key: string): any => readOne(entry(state[ext()]?.modelsMap, key) as any, state)
