import 'tarvik.auth/app/start/prefetch'
import './gestures'
import { splash } from '@app/device/splash'
import { getBuildConfig } from '@app/settings'

// Runs before the extensions load, so that the first requests are sent early and the splash screen stays visible.
splash.keep()

if (process.env.EXPO_PUBLIC_DEV) {
  const { dev } = require('@app/device/dev') as typeof import('@app/device/dev')
  dev.server = getBuildConfig().serverApiEndpoint
}
