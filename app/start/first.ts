// Runs before all other modules, so that the first requests are sent early and the splash screen stays visible.
import 'tarvik.auth/app/start/prefetch'
import './gestures'
import { splash } from '@app/device/splash'
import { kindOf } from '@app/resources'
import { getBuildConfig } from '@app/settings'

splash.keep()

type Engine = { HermesInternal?: { enablePromiseRejectionTracker?(options: object): void } }
// Phones don't log errors in promises that nothing handles. During development, React Native does.
if (!__DEV__) {
  ;(globalThis as Engine).HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_: number, error: unknown) => console.warn('A promise failed, and nothing handled the error:', kindOf(error)),
  })
}

if (process.env.EXPO_PUBLIC_DEV) {
  const { dev } = require('@app/device/dev') as typeof import('@app/device/dev')
  dev.server = getBuildConfig().serverApiEndpoint
}
