import { refuse } from '../../server/refusals'
import type { App } from '../../server/request'
import type { World } from '../../server/world'
import { files, sendPage } from './files'
import { landingPages } from './landingPages'

/** Serves pictures, animations, documents, web pages and uploads. */
export function routes(app: App, world: World) {
  app.get('/media/uploads/:number', c => {
    const file = world.uploads.read(Number(c.req.param('number')))
    if (!file) throw refuse(404, 'NOT_FOUND')
    // The sandbox prevents scripts in the file. Browsers don't show PDF files in a sandbox.
    const sandbox = file.type !== 'application/pdf' && { 'content-security-policy': 'sandbox' }
    return c.body(file.bytes, 200, { 'content-type': file.type, ...sandbox })
  })
  files(app)
  app.get('/', c => sendPage(c, 'dashboard.html'))
  landingPages(app, world)
}

export function outsideRoutes(app: App) {
  app.get('/pdf-viewer/index.html', c => sendPage(c, 'pdf-viewer.html'))
  app.get('/resize', c => c.redirect(c.req.query('src') ?? '/media/logo.png'))
  files(app)
}
