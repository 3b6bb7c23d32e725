import type { App } from '@app/framework'
import { registerResource, reloadOnChange } from '@app/resources'
import { getExtensionServiceUrl } from '@app/settings/selectors'
import { getAppId } from 'brivola.application/app/start/appInfo'
import { CATEGORIES_SCHEMA, ext } from './names'

const headers = { 'Content-Type': 'application/vnd.api+json', Accept: 'application/vnd.api+json' }

/** Registers the server's addresses: one for categories, and one for all content types that no other extension registers. */
export function appDidMount(app: App): void {
  const service = getExtensionServiceUrl(app.getStore().getState(), ext(), 'cms')
  if (!service) console.error('Core service endpoints not available, could not find CMS endpoint.')
  const root = `${service}/v1/apps/${getAppId()}`
  registerResource({ schema: CATEGORIES_SCHEMA, request: { endpoint: `${root}/categories/{?query*}`, headers } })
  reloadOnChange('language', CATEGORIES_SCHEMA)
  registerResource(schema => {
    reloadOnChange('language', schema)
    return { schema, request: { endpoint: `${root}/resources/${schema}/{?query*}`, headers } }
  })
}
