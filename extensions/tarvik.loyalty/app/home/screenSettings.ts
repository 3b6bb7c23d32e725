/*
 * Reads the layout settings of the home and fills each missing one with its default.
 */
import type { ScreenSettings } from './types'

const defaults: ScreenSettings = {
  activityFeedLocation: 'loyalty',
  collectPointsLayout: 'button',
  profileComponentLayout: 'big',
  newBountyLayout: 'no',
  newHelpSectionLayout: 'no',
  newEditProfileLayout: 'no',
  newAccountLayout: 'no',
}

export function readScreenSettings(settings: Record<string, any> = {}): ScreenSettings {
  // Only names listed in defaults get through, so a new setting needs an entry there. null also
  // falls back to the default.
  const read = (name: keyof ScreenSettings) => [name, settings?.[name] ?? defaults[name]]
  return Object.fromEntries((Object.keys(defaults) as (keyof ScreenSettings)[]).map(read)) as unknown as ScreenSettings
}
