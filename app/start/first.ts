import 'tarvik.auth/app/start/prefetch'
import './gestures'
import { splash } from '@app/device/splash'
import { getBuildConfig } from '@app/settings'

// What must happen before the extensions load: the first requests are on their way, and the splash stays.
splash.keep()

if (process.env.EXPO_PUBLIC_DEV) {
  const { dev } = require('@app/device/dev') as typeof import('@app/device/dev')
  dev.server = getBuildConfig().serverApiEndpoint
}
