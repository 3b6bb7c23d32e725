import type { App } from '@app/framework'
import { getBuildConfig } from '@app/settings'

let application: App | undefined

export function keepApplication(app: App) {
  application = app
}

/** The id that the native shell gave, else that of the build. */
export function getAppId(): string | number {
  if (!application) console.warn('You called getAppId before appWillMount has finished.')
  return application?.props.appId ?? getBuildConfig().appId
}

export const isRelease = () => getBuildConfig().release
export const isProduction = () => getBuildConfig().production
export const isDevelopment = () => false
