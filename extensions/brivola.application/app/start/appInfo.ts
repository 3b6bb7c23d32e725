import type { App } from '@app/framework'
import { getBuildConfig } from '@app/settings'

let application: App | undefined

export function keepApplication(app: App) {
  application = app
}

/** Returns the app id from the native code, or else the one in the build configuration. */
export function getAppId(): string | number {
  if (!application) console.warn('getAppId was called before appWillMount had finished.')
  return application?.props.appId ?? getBuildConfig().appId
}

export const isRelease = () => getBuildConfig().release
export const isProduction = () => getBuildConfig().production
export const isDevelopment = () => false
