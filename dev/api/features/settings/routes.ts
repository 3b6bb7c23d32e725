import { send } from '../../server/answers'
import type { App } from '../../server/request'
import type { World } from '../../server/world'
import { customFields } from '../accounts/customFields'
import { appSettings, settingsIn } from './settings'

const client = '/api/v1/clients/:client'

/** Serves the client's settings, which the app loads at startup. */
export function routes(app: App, world: World) {
  app.get(`${client}/extensions`, c => send(c, settingsIn(world, c.req.header('vrelmont-country-code'))))
  app.get(`${client}/app-settings`, c => send(c, appSettings.of(world)))
  app.get(`${client}/custom-fields`, c => send(c, customFields.of(world)))
}
