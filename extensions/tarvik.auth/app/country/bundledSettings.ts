import { getExtensionSettings } from 'brivola.application/app/state/selectors'
import { ext } from '../names'
import type { Settings } from '../state/selectors'

let bundled: Record<string, Settings | undefined> | undefined

function parse(text: string): Record<string, Settings | undefined> {
  try {
    return JSON.parse(text) ?? {}
  } catch (error) {
    console.warn(`An error occurred while parsing bundled settings: ${(error as Error).message}`)
    return {}
  }
}

/** The settings that the build brings along for a group, read once for each run. */
export function getBundledSettings(state: any, key = ''): Settings {
  bundled ??= parse(getExtensionSettings(state, ext()).customExtensionSettings)
  return (Object.hasOwn(bundled, key) && bundled[key]) || {}
}
