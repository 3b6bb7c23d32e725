import { kindOf } from '@app/resources'
import { exportsByPlace } from '../extensions/collect'
import { placeOf, priorities } from '../extensions/priorities'
import type { App } from '../extensions/types'

type Hook = (app: App) => unknown
type HookName = 'appWillMount' | 'appDidMount' | 'appDidFinishLaunching' | 'appWillUnmount'

const SLOW_HOOK = 10_000

/** Runs `appWillMount` of every extension, one after the other. Rejects when there can be no store. */
export async function prepareExtensions(app: App): Promise<void> {
  for (const [extension, hook] of exportsByPlace<Hook>(app, 'appWillMount')) {
    const slow = __DEV__ && setTimeout(() => console.warn(`appWillMount of ${extension} holds up the start.`), SLOW_HOOK)
    try {
      await hook(app)
    } catch (error) {
      logFailure(extension, 'appWillMount', error)
      if (placeOf(hook) < priorities.INIT) throw error
    } finally {
      if (slow) clearTimeout(slow)
    }
  }
}

/** Runs a hook of every extension in one go. Resolves once all of them are done, however they ended. */
export async function callHooks(app: App, name: Exclude<HookName, 'appWillMount'>): Promise<void> {
  const call = async ([extension, hook]: [string, Hook]) => {
    try {
      await hook(app)
    } catch (error) {
      logFailure(extension, name, error)
    }
  }
  await Promise.all(exportsByPlace<Hook>(app, name).map(call))
}

// The message may quote what the server or the customer sent, so only a developer's own build shows the error itself.
function logFailure(extension: string, hook: HookName, error: unknown) {
  // biome-ignore lint/plugin: see above
  console.warn(`${hook} of ${extension} failed: ${kindOf(error)}`, ...(__DEV__ ? [error] : []))
}
