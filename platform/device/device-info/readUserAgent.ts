import type { DeviceInfo } from './dev'

/** The first match counts: Android's user agents also contain "Linux", and those of iPhones also "like Mac OS X". */
const systems: [name: string, pattern: RegExp][] = [
  ['Android', /Android ([\d.]+)/],
  ['iOS', /(?:iPhone|iPad|iPod).*? OS ([\d_]+)/],
  ['Mac OS', /Mac OS X ([\d_.]+)/],
  ['Windows', /Windows NT (\d+)/],
  ['Chromium OS', /CrOS \S+ ([\d.]+)/],
  ['Linux', /Linux/],
]

/** Finds the model in Android's user agents. Skips "Mobile" and "Tablet", which Firefox writes in the same place. */
const androidModel = /Android [\d.]+; (?!Mobile|Tablet)(?:SAMSUNG )?(.+?)(?: Build\/.*?)?[;)]/

function typeOf(agent: string): string {
  if (/iPhone|iPod|Android.*Mobile/.test(agent)) return 'PHONE'
  return /iPad|Android/.test(agent) ? 'TABLET' : 'DESKTOP'
}

export function readUserAgent(agent: string): Pick<DeviceInfo, 'systemName' | 'systemVersion' | 'model' | 'type'> {
  const [systemName, pattern] = systems.find(([, fits]) => fits.test(agent)) ?? ['', /$/]
  const model = agent.match(androidModel) ?? agent.match(/(iPhone|iPad|iPod|Macintosh)/)
  return {
    systemName,
    systemVersion: agent.match(pattern)?.[1]?.replaceAll('_', '.') ?? '',
    model: model?.[1] ?? '',
    type: typeOf(agent),
  }
}
