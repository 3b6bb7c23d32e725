import { platform } from '@app/device/platform'
import client from '@client/client.json'
import { api, outside } from './addresses'
import { devBuild } from './devBuild'
import version from './version.json'

export interface BuildConfig {
  /** The app's id. Keys in the device's storage contain it. */
  appId: string
  /** Address of the API server, without a path or a slash at the end. */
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
  /** Addresses of other companies' services: status notices, YouTube, Facebook's API and website, and a PDF viewer. */
  outside: { status: string; youtube: string; graph: string; social: string; pageTurn: string }
  /** Domains of links that open the app. Each client uses a subdomain named after its `clientSlug`. */
  linkDomains: { production: string; staging: string[] }
  /** Lower-case codes of the countries in which the profile has no field for the newsletter. */
  newsletterHiddenIn: string[]
  /** Id of the client whose web pages are only drawn correctly after a reload. So the app loads each of them twice. */
  webViewReloadClientId?: string
}

export interface Client {
  name: string
  /** The id with which the app is published in both app stores. */
  storeId: string
  /** The id in Google's store, if the client's published Android app has a different one. */
  androidStoreId?: string
  /** The languages of the app. The first one is the default. */
  languages: string[]
  /** `api` is the client's server. `outside` is used for other companies' services, such as YouTube. */
  servers: { api: string; outside: string }
  colours: { page: string; icon: string }
  platformId: string
  /** Font ids by font family. By default, a font's id is the name of its family. */
  fontIds?: Record<string, string>
  build: Partial<BuildConfig> & Pick<BuildConfig, 'appId' | 'clientId' | 'clientSlug' | 'linkDomains'>
}

const otherCompanies = devBuild.outsideRoot ?? outside

export const buildConfig: BuildConfig = {
  serverApiEndpoint: api,
  dashboardBaseUrl: api,
  production: true,
  release: true,
  isStagingBuild: false,
  binaryVersionName: version.name,
  binaryVersionCode: String(version.code),
  application: {},
  outside: {
    status: otherCompanies,
    youtube: otherCompanies,
    graph: `${otherCompanies}/graph`,
    social: `${otherCompanies}/social`,
    pageTurn: `${otherCompanies}/pdf-viewer/index.html`,
  },
  newsletterHiddenIn: [],
  ...(client as Client).build,
  auth: {
    // A client that only sets `device_login` keeps the configured login.
    login_flow: { enabled: true },
    ...(client as Client).build.auth,
    // Safari deletes what websites have stored. Customers without an account of their own would lose their points. During development,
    // browsers do what phones do.
    ...(platform.browser && !process.env.EXPO_PUBLIC_DEV && { device_login: { enabled: false } }),
  },
  ...devBuild.buildConfig,
}

/**
 * During development, the server's configuration can change values of the build, for example to show the classic login. Values
 * that were set when the app was started take precedence.
 */
export function takeServedBuild(values: unknown) {
  if (process.env.EXPO_PUBLIC_DEV && values) Object.assign(buildConfig, values, devBuild.buildConfig)
}

export const getBuildConfig = (): BuildConfig => buildConfig

let replacement = ''

/** Switches to another client until the app restarts. */
export function setClientId(clientId: string) {
  replacement = clientId
}

export const getClientId = (): string => replacement || buildConfig.clientId
