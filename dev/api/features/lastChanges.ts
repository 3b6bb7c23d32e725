import { send } from '../server/answers'
import type { App } from '../server/request'
import { sampleData } from '../server/sampleData'
import type { World } from '../server/world'

/** Time of the last change, by kind of content. The app marks tabs whose content has changed since the last visit. */
export const lastChanges = sampleData<Record<string, string>>(() => ({ rewards: '@-2d', messages: '@-3h' }))

export function routes(app: App, world: World) {
  app.get('/api/v1/clients/:client/resources-updates', c => {
    const asked: string[] = JSON.parse(c.req.query('resources') || '[]')
    const changes = lastChanges.of(world)
    return send(c, { resources: asked.map(resource => ({ resource, changed: false, timestamp: changes[resource] ?? null })) })
  })
}
