import type { App } from '@app/framework'
import { type AnyRecord, type Dispatch, invalidate, registerResource, type State } from '@app/resources'
import { getExtensionServiceUrl } from '@app/shell/settings/selectors'
import { getAppId } from 'brivola.application/app/start/appInfo'
import { CATEGORIES_SCHEMA, ext } from './names'

const headers = { 'Content-Type': 'application/vnd.api+json', Accept: 'application/vnd.api+json' }

/** Schemas without a route of their own: each was asked for on the way that serves them all. */
const askedFor = new Set<string>()

/** Where categories and all content without a route of its own are found. */
export function appDidMount(app: App): void {
  const service = getExtensionServiceUrl(app.getStore().getState(), ext(), 'cms')
  if (!service) console.error('Core service endpoints not available, could not find CMS endpoint.')
  const root = `${service}/v1/apps/${getAppId()}`
  registerResource({ schema: CATEGORIES_SCHEMA, request: { endpoint: `${root}/categories/{?query*}`, headers } })
  registerResource(schema => {
    askedFor.add(schema)
    return { schema, request: { endpoint: `${root}/resources/${schema}/{?query*}`, headers } }
  })
}

/** They belong to extensions with routes of their own, yet come in the customer's language as well. */
const furtherContent = [
  'tarvik.page.Page.GET_PAGES',
  'tarvik.page.Page.GET_PAGE',
  'tarvik.cms.models',
  'tarvik.cms.model-instances',
]

/** Content is asked for again: in the language and channel that are current then. */
export const invalidateLoadedCollections = () => (dispatch: Dispatch, getState: () => State) => {
  const categories = Object.values<AnyRecord>(getState()['brivola.cms'].categories)
  const named = categories.map(({ relationships }) => relationships?.schema?.data?.id).filter(Boolean)
  const schemas = new Set<string>([CATEGORIES_SCHEMA, ...named, ...askedFor, ...furtherContent])
  for (const schema of schemas) dispatch(invalidate(schema))
  return Promise.resolve()
}
