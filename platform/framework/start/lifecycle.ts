import { kindOf } from '@app/resources'
import { exportsByPriority } from '../extensions/collect'
import { priorities, priorityOf } from '../extensions/priorities'
import type { App } from '../extensions/types'

type Hook = (app: App) => unknown
type HookName = 'appWillMount' | 'appDidMount' | 'appDidFinishLaunching' | 'appWillUnmount'

const SLOW_HOOK = 10_000

/**
 * Runs `appWillMount` of all extensions, one after another. Hooks before `INIT` create the store: if one fails, the app can't
 * start.
 */
export async function prepareExtensions(app: App): Promise<void> {
  for (const [extension, hook] of exportsByPriority<Hook>(app, 'appWillMount')) {
    const slow = __DEV__ && setTimeout(() => console.warn(`appWillMount of ${extension} is delaying the start.`), SLOW_HOOK)
    try {
      await hook(app)
    } catch (error) {
      logFailure(extension, 'appWillMount', error)
      if (priorityOf(hook) < priorities.INIT) throw error
    } finally {
      if (slow) clearTimeout(slow)
    }
  }
}

/** Runs a hook of all extensions at the same time. Resolves when all of them have ended, even if some have failed. */
export async function callHooks(app: App, name: Exclude<HookName, 'appWillMount'>): Promise<void> {
  const call = async ([extension, hook]: [string, Hook]) => {
    try {
      await hook(app)
    } catch (error) {
      logFailure(extension, name, error)
    }
  }
  await Promise.all(exportsByPriority<Hook>(app, name).map(call))
}

// An error's message may contain a customer's data, so customers' builds only log what kind of error it is.
function logFailure(extension: string, hook: HookName, error: unknown) {
  // biome-ignore lint/plugin: only development builds log the error
  console.warn(`${hook} of ${extension} failed: ${kindOf(error)}`, ...(__DEV__ ? [error] : []))
}
