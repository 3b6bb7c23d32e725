import type { Registry } from '@app/framework'
import { createApp, setRunningApp } from '@app/framework/extensions/app'
import { loaded } from '@app/resources'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { EXTENSIONS_SCHEMA } from 'brivola.application/app/names'
import { reducer as application } from 'brivola.application/app/state/reducer'
import { reducer as i18n } from 'brivola.i18n/app/state'
import { reducer as navigation } from 'brivola.navigation/app/state'
import { appWillMount } from 'brivola.redux/app/store'
import { reducer as vrelmont } from 'tarvik.vrelmont/app/state/reducer'
import { setAccessToken } from '../app/state/actions'
import { reducer as auth } from '../app/state/reducer'
import { APP_SETTINGS_SCHEMA, EXTENSION_SETTINGS_SCHEMA, USER_PROFILE_SCHEMA } from '../app/state/schemas'

const core: Registry = {
  'brivola.application': { reducer: application },
  'brivola.i18n': { reducer: i18n },
  'brivola.navigation': { reducer: navigation },
  'tarvik.auth': { reducer: auth },
  'tarvik.vrelmont': { reducer: vrelmont },
}

/** Starts an app with the real store. Adds `extensions` to those that a login needs. */
export function startStore(extensions: Registry = {}) {
  const app = createApp({ ...core, ...extensions }, {})
  setRunningApp(app)
  appWillMount(app)
  const store = app.getStore()
  const load = (...answer: Parameters<typeof loaded>) => store.dispatch(loaded(...answer))
  load(APP_SETTINGS_SCHEMA, { client_name: 'Dorva' })
  return {
    getState: () => store.getState(),
    dispatch: (action: any) => store.dispatch(action),
    /** Sets the client's settings from the server, by group. */
    setSettings: (settings: object) => load(EXTENSION_SETTINGS_SCHEMA, settings),
    /** Sets this extension's settings in the configuration document. */
    setConfiguration: (settings: object) =>
      load(EXTENSIONS_SCHEMA, { data: [{ type: EXTENSIONS_SCHEMA, id: 'tarvik.auth', attributes: { settings } }] }),
    signIn(attributes: Partial<UserProfile>) {
      store.dispatch(setAccessToken('token'))
      load(USER_PROFILE_SCHEMA, { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes } }, 'me')
    },
  }
}
