import type { App } from '../asking'
import type { World } from '../world'
import { files, sendPage } from './files'
import { landingPages } from './landingPages'

/** Pictures, animations, documents and the client's web pages. */
export function media(app: App, world: World) {
  files(app)
  app.get('/', c => sendPage(c, 'dashboard.html'))
  landingPages(app, world)
}
