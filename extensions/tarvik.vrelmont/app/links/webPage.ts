import { pageAddress, safeUrl, webAddress } from '@app/device/links'
import { platform } from '@app/device/platform'
import type { Navigation, Rights } from '@app/device/web-view'
import { DASHBOARD_BASE_URL } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { type HeaderOptions, HeaderStyles } from 'brivola.navigation/app/header/headerStyles'
import { getStore } from 'brivola.redux/app/store'
import { type NamedBy, namedBy } from './fromOutside'
import { mayGetToken } from './mayGetToken'
import { withoutTokenPlaceholder } from './placeholders'

/** The parameters of a route or shortcut that opens a page. `markAs` adds where the address comes from. */
export interface PageParams {
  url?: string | { uri: string }
  title?: string
  shortcut?: Partial<Shortcut>
  requireCameraPermission?: boolean
  requireGeolocationPermission?: boolean
}

export interface WebPage {
  /** The address as written, with its placeholders. Empty if there is nothing to open. */
  address: string
  opens: 'inside' | 'outside' | 'nowhere'
  /** Whether the page may get the customer's token and profile. */
  mayKnowCustomer: boolean
  rights: Rights
  /** Options for the screen's header. */
  bar: HeaderOptions
  /** Whether the header shows the page's host, instead of a title set by the client. */
  isNamedByHost: boolean
}

const writtenIn = (url: PageParams['url']): string => (typeof url === 'object' ? url?.uri : url) ?? ''

const startsOpen = (address: string) => /^(\{\{|%7B%7B)/i.test(address)

/**
 * Adds a missing "https://" and drops unsafe addresses. An address from the settings that begins with a placeholder is checked
 * later, when the placeholder has been filled in.
 */
const meant = (written: string, source: NamedBy): string =>
  source === 'settings' && startsOpen(written) ? written : (safeUrl(written, source !== 'anybody') ?? '')

/**
 * Returns where the address comes from. A shortcut's own address counts as one from the settings, also after `openPage` has added
 * a missing "https://".
 */
function sourceOf(params: PageParams, written: string): NamedBy {
  const ofShortcut = writtenIn(params.shortcut?.settings?.url)
  return written && [ofShortcut, meant(ofShortcut, 'settings')].includes(written) ? 'settings' : namedBy(params)
}

/** Returns the host of a web page, or an empty text for any other address. */
const hostOf = (address: string) => (webAddress(address) ? new URL(address).host.replace(/^www\./, '') : '')
const schemeOf = (address: string) => address.split(':', 1)[0]

/** Returns whether a page is on a host that one of the client's shortcuts opens, or on a subdomain of such a host. */
export function isClientPage(page: string): boolean {
  return getAllShortcuts(getStore().getState()).some(({ settings }) => {
    const named = pageAddress(safeUrl(writtenIn(settings?.url)))
    if (!named || schemeOf(page) !== schemeOf(named)) return false
    return `.${hostOf(page)}`.endsWith(`.${hostOf(named)}`)
  })
}

/**
 * Returns whether the page is the dashboard, where the client's staff scan codes. The dashboard always gets the camera.
 * `requireCameraPermission` only decides whether the app asks for permission beforehand.
 */
const isDashboard = (address: string) => address.startsWith(`${DASHBOARD_BASE_URL}/`)

/** On Android, every page shown inside the app can use the camera as soon as the app itself may. */
const givesCamera = () => platform.os === 'android' && !platform.browser

/**
 * Decides how a web page opens, what it may do and which title the header shows. All code that opens or shows a page asks here.
 */
export function webPage(params: PageParams): WebPage {
  const written = writtenIn(params.url)
  const source = sourceOf(params, written)
  const whole = meant(written, source)
  const whitelist = getVrelSettings(getStore().getState(), 'loyalty')?.link_token_whitelist
  const mayKnowCustomer = whole !== '' && (source === 'settings' || mayGetToken(whole, whitelist))
  const address = mayKnowCustomer ? whole : withoutTokenPlaceholder(whole)
  const isWeb = /^https?:/i.test(address) || startsOpen(address)
  const staysInside = source !== 'anybody' || mayKnowCustomer || !givesCamera()
  // A page named by a link from outside never counts as the client's, because strangers may have pages on the same host.
  const isClients = source === 'settings' || (source === 'texts' && (mayKnowCustomer || isClientPage(pageAddress(address))))
  const isNamedByHost = !isClients || (source === 'texts' && !params.title)
  const title = isNamedByHost ? hostOf(address) : (params.title ?? '')
  return {
    address,
    opens: isWeb && staysInside ? 'inside' : address ? 'outside' : 'nowhere',
    mayKnowCustomer,
    rights: {
      camera: mayKnowCustomer && (Boolean(params.requireCameraPermission) || isDashboard(address)),
      place: mayKnowCustomer && Boolean(params.requireGeolocationPermission),
      storage: isClients,
      pdf: source !== 'anybody' || mayKnowCustomer,
    },
    // A stranger's page must not look like the client's, so its header shows neither the client's title nor the client's picture.
    bar: isClients ? { title } : { ...HeaderStyles?.titled(), title },
    isNamedByHost,
  }
}

/**
 * Returns the host to show in the header after a page has started or finished loading. While a page on another host is loading,
 * returns "…", because either the old or the new page may be visible.
 */
export function hostAfter(shown: string, { url, loading }: Pick<Navigation, 'url' | 'loading'>): string {
  const host = hostOf(url)
  return host && (host === shown || !loading) ? host : '…'
}
