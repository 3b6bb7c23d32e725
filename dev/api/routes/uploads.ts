import type { App } from '../asking'
import { refuse } from '../refusals'
import type { World } from '../world'

/** Pictures and files that the app has sent. */
export function uploads(app: App, world: World) {
  app.get('/media/uploads/:number', c => {
    const file = world.uploads.read(Number(c.req.param('number')))
    if (!file) throw refuse(404, 'NOT_FOUND')
    return c.body(file.bytes, 200, { 'content-type': file.type })
  })
}
