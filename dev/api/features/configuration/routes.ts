import { send } from '../../server/answers'
import type { App } from '../../server/request'
import type { World } from '../../server/world'
import type { Update } from './updates'
import { documents } from './updates'

const editor = '/api/v1/app_editor'

/** Serves the configuration document, its published update and the draft. */
export function routes(app: App, world: World) {
  app.get(`${editor}/:client/configuration`, c => send(c, documents.of(world).embedded))

  app.get(`${editor}/configuration_update/:client/latest_version`, c => {
    const { published } = documents.of(world)
    if (!published) return send(c, { detail: 'Not found.' }, 404)
    c.header('ETag', published.etag)
    if (c.req.header('if-none-match') === published.etag) return c.body(null, 304)
    return send(c, toAnswer(published))
  })

  app.get(`${editor}/configuration_update/:client/draft`, c => {
    const { draft } = documents.of(world)
    return draft ? send(c, toAnswer(draft)) : c.text('There is no draft.', 403)
  })
}

const toAnswer = ({ document, translations, icons }: Update) => ({
  resources: { app_config: document, ...(translations && { translations }), ...(icons && { 'app-assets': { icons } }) },
})
