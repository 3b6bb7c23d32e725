import { deviceInfo } from '@app/device/device-info'
import { platform } from '@app/device/platform'
import { getVrelSettings, isAuthenticated } from '../state/selectors'

const applicationSettings = (state: any) => getVrelSettings(state, 'application') ?? {}
const getBuildNumber = () => Number.parseInt(deviceInfo.buildNumber, 10)

/** Builds on the list keep working while the client's service is in maintenance. */
export function shouldShowMaintenanceScreen(state: any): boolean {
  const { enabled, blacklist } = applicationSettings(state).maintenance_mode ?? {}
  const spared: unknown[] = blacklist?.[platform.os] ?? []
  return Boolean(enabled) && !spared.includes(getBuildNumber())
}

/** Whether the client demands a newer build than this one. Numbers written as text demand nothing. */
export function shouldShowAppOutOfDateScreen(state: any): boolean {
  const { enabled = false, condition = 'always', ...builds } = applicationSettings(state).required_version ?? {}
  const isSignedIn = isAuthenticated(state)
  if (!enabled || (condition === 'logged_in' && !isSignedIn) || (condition === 'logged_out' && isSignedIn)) return false
  const required: unknown = builds[platform.os]
  return typeof required === 'number' && Number.isInteger(required) && required > getBuildNumber()
}
