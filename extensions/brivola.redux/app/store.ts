import { type App, type AppStore, before, priorities, setPriority } from '@app/framework'
import { createStore } from './createStore'

let store: AppStore

/** For code outside components. Returns undefined until this file's `appWillMount` has run. */
export const getStore = (): AppStore => store

export const appWillMount = setPriority(async (app: App) => {
  app.setStore(createStore(app))
  store = app.getStore()
}, before(priorities.INIT))
