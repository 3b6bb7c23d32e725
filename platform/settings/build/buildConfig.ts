import client from '@client/client.json'
import { api, outside as usualOutside } from './addresses'
import { devBuild } from './devBuild'
import version from './version.json'

export interface BuildConfig {
  /** Prefix of the session's storage key; "100001" also switches the start-up prefetch off. */
  appId: string
  /** Scheme and host of the API server, without a closing slash. */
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
  /** The roots of services that are not the maker's. */
  outside: { status: string; youtube: string; graph: string; social: string; pageTurn: string }
  /** A domain whose first label is the client's slug belongs to the client. */
  linkDomains: { production: string; staging: string[] }
  /** Countries in which the custom field "newsletter" is not shown. */
  newsletterHiddenIn: string[]
  /** This client's web pages load twice at first. */
  webViewReloadClientId?: string
}

/** What a client's `client.json` holds. */
export interface Client {
  name: string
  /** The app's id in both stores. */
  storeId: string
  /** The first is the default. */
  languages: string[]
  servers: { api: string; outside: string }
  colours: { page: string; icon: string }
  platformId: string
  /** By family; a font without one goes by its family. */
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

/** In development the served configuration may ask for other values, such as the classic login; what the start gave wins. */
export function takeServedBuild(values: unknown) {
  if (process.env.EXPO_PUBLIC_DEV && values) Object.assign(buildConfig, values, devBuild.buildConfig)
}

export const getBuildConfig = (): BuildConfig => buildConfig

let replacement = ''

/** Replaces the client for the rest of the run. Addresses made while modules loaded keep the former one. */
export function setClientId(clientId: string) {
  replacement = clientId
}

export const getClientId = (): string => replacement || buildConfig.clientId
