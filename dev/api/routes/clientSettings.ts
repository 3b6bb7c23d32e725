/*
 * Serves the client's stored settings, banners and change times straight from `world.data`, which
 * these routes read on each request and do not write.
 */
import { send, sendRecord } from '../answers'
import type { App } from '../asking'
import { refuse } from '../refusals'
import type { World } from '../world'

const client = '/api/v1/clients/:client'

/** What the client has set up on the server, asked for at the start. */
export function clientSettings(app: App, world: World) {
  app.get(`${client}/extensions`, c => send(c, world.data.settings))
  app.get(`${client}/app-settings`, c => send(c, world.data.appSettings))
  app.get(`${client}/custom-fields`, c => send(c, world.data.customFields))

  app.get(`${client}/app-banner/:key`, c => {
    const key = c.req.param('key')
    // The key comes from the path, so only own properties count: a name like `toString` would
    // otherwise find an inherited member.
    if (!Object.hasOwn(world.data.banners, key)) throw refuse(404, 'NOT_FOUND')
    return sendRecord(c, 'tarvik.vrelmont.BANNER_SCHEMA', world.data.banners[key])
  })

  app.get(`${client}/resources-updates`, c => {
    const asked: string[] = JSON.parse(c.req.query('resources') || '[]')
    // A resource without a recorded change gets `null`; without the `resources` query the list is
    // empty.
    const resources = asked.map(resource => ({ resource, changed: false, timestamp: world.data.lastChanges[resource] ?? null }))
    return send(c, { resources })
  })
}
