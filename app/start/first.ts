// Runs before all other modules, so that the first requests are sent early and the splash screen stays visible.
import 'tarvik.auth/app/start/prefetch'
import './gestures'
import { splash } from '@app/device/splash'
import { getBuildConfig } from '@app/settings'

splash.keep()

if (process.env.EXPO_PUBLIC_DEV) {
  const { dev } = require('@app/device/dev') as typeof import('@app/device/dev')
  dev.server = getBuildConfig().serverApiEndpoint
}
