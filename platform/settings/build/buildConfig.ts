import client from '@client/client.json'
import { api, outside as usualOutside } from './addresses'
import { devBuild } from './devBuild'
import version from './version.json'

export interface BuildConfig {
  /** Prefix of the session's storage key. The value "100001" also disables prefetching on start. */
  appId: string
  /** Origin of the API server, without a trailing slash. */
  serverApiEndpoint: string
  dashboardBaseUrl: string
  clientId: string
  clientSlug: string
  production: boolean
  release: boolean
  isStagingBuild: boolean
  binaryVersionName: string
  binaryVersionCode: string
  auth: { login_flow?: { enabled?: boolean }; device_login?: { enabled?: boolean } }
  application: { formal?: boolean; configuration_updates?: { enabled?: boolean } }
  /** Base addresses of services that other companies run. */
  outside: { status: string; youtube: string; graph: string; social: string; pageTurn: string }
  /** A domain belongs to the client if its first label is the client's slug. */
  linkDomains: { production: string; staging: string[] }
  /** Countries in which the custom field "newsletter" is not shown. */
  newsletterHiddenIn: string[]
  /** If this is the client's id, each web page is loaded a second time after its first load. */
  webViewReloadClientId?: string
}

export interface Client {
  name: string
  /** The app's id in both app stores. */
  storeId: string
  /** The first one is the default. */
  languages: string[]
  servers: { api: string; outside: string }
  colours: { page: string; icon: string }
  platformId: string
  /** Font ids by family. Fonts without an entry use their family as id. */
  fontIds?: Record<string, string>
  build: Partial<BuildConfig> & Pick<BuildConfig, 'appId' | 'clientId' | 'clientSlug' | 'linkDomains'>
}

const outside = devBuild.outsideRoot ?? usualOutside

export const buildConfig: BuildConfig = {
  serverApiEndpoint: api,
  dashboardBaseUrl: api,
  production: true,
  release: true,
  isStagingBuild: false,
  binaryVersionName: version.name,
  binaryVersionCode: String(version.code),
  auth: { login_flow: { enabled: true } },
  application: {},
  outside: {
    status: outside,
    youtube: outside,
    graph: `${outside}/graph`,
    social: `${outside}/social`,
    pageTurn: `${outside}/pdf-viewer/index.html`,
  },
  newsletterHiddenIn: [],
  ...(client as Client).build,
  ...devBuild.buildConfig,
}

/**
 * In development, the server's configuration may change build values, for example to show the classic login. Values given at the
 * start take precedence.
 */
export function takeServedBuild(values: unknown) {
  if (process.env.EXPO_PUBLIC_DEV && values) Object.assign(buildConfig, values, devBuild.buildConfig)
}

export const getBuildConfig = (): BuildConfig => buildConfig

let replacement = ''

/** Changes the client until the app restarts. Addresses that modules have built on import keep the old id. */
export function setClientId(clientId: string) {
  replacement = clientId
}

export const getClientId = (): string => replacement || buildConfig.clientId
