import type { App } from '@app/framework'
import type { AnyValue } from '@app/resources'
import { isDispatchable } from 'brivola.redux/app/state'

type AppActions = Record<string, (argument?: AnyValue) => unknown>

/**
 * Functions that a shortcut can call instead of opening a screen. Their keys are the extension's id, a dot and the action's name.
 */
export const appActions: AppActions = {}

export function extractAppActions(app: App, table: AppActions) {
  const { dispatch } = app.getStore()
  for (const [extensionId, { actions }] of Object.entries(app.getExtensions())) {
    for (const [name, create] of Object.entries(actions ?? {})) {
      if (typeof create !== 'function') continue
      table[`${extensionId}.${name}`] = argument => {
        const action = create(argument)
        return isDispatchable(action) ? dispatch(action) : action
      }
    }
  }
}

/** Returns the function that a shortcut's `action` names, if there is one. */
export const getAppAction = (key: string | null | undefined) =>
  key && Object.hasOwn(appActions, key) ? appActions[key] : undefined
