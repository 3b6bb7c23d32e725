import { pageAddress, safeUrl, webAddress } from '@app/device/links'
import { platform } from '@app/device/platform'
import type { Navigation, Rights } from '@app/device/web-view'
import { DASHBOARD_BASE_URL } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { type HeaderOptions, HeaderStyles } from 'brivola.navigation/app/header/headerStyles'
import { getStore } from 'brivola.redux/app/store'
import { type AddressSource, markedSource } from './fromOutside'
import { mayGetToken } from './mayGetToken'
import { withoutTokenPlaceholder } from './placeholders'

/** The parameters of a route that opens a web page. */
export interface PageParams {
  url?: string | { uri: string }
  title?: string
  shortcut?: Partial<Shortcut>
  requireCameraPermission?: boolean
  requireGeolocationPermission?: boolean
}

export interface WebPage {
  /** The complete address, with its placeholders. Empty if there is nothing to open. */
  address: string
  opens: 'inside' | 'outside' | 'nowhere'
  /** Whether the page may get the customer's token and profile. */
  mayKnowCustomer: boolean
  rights: Rights
  /** Options for the screen's header. */
  bar: HeaderOptions
  /** Whether the header's title is the page's host, instead of a title set by the client. */
  showsHost: boolean
}

const textOf = (url: PageParams['url']): string => (typeof url === 'object' ? url?.uri : url) ?? ''

const startsWithPlaceholder = (address: string) => /^(\{\{|%7B%7B)/i.test(address)

/**
 * Adds a missing "https://", and returns an empty string for unsafe addresses. An address from the settings may begin with a
 * placeholder: it is checked later.
 */
const completeUrl = (url: string, source: AddressSource): string =>
  source === 'settings' && startsWithPlaceholder(url) ? url : (safeUrl(url, source !== 'anybody') ?? '')

/** Returns who has set the page's address. The address of a shortcut always counts as set in the client's settings. */
function sourceOf(params: PageParams, url: string): AddressSource {
  const shortcutUrl = textOf(params.shortcut?.settings?.url)
  return url && [shortcutUrl, completeUrl(shortcutUrl, 'settings')].includes(url) ? 'settings' : markedSource(params)
}

/** Returns the host of a web page, or an empty string for any other address. */
const hostOf = (address: string) => (webAddress(address) ? new URL(address).host.replace(/^www\./, '') : '')
const schemeOf = (address: string) => address.split(':', 1)[0]

/** Returns whether a page is on a host that one of the client's shortcuts opens, or on a subdomain of such a host. */
export function isClientPage(page: string): boolean {
  return getAllShortcuts(getStore().getState()).some(({ settings }) => {
    const clientPage = pageAddress(safeUrl(textOf(settings?.url)))
    if (!clientPage || schemeOf(page) !== schemeOf(clientPage)) return false
    return `.${hostOf(page)}`.endsWith(`.${hostOf(clientPage)}`)
  })
}

/** The dashboard needs the camera, because the client's staff scan codes there. */
const isDashboard = (address: string) => address.startsWith(`${DASHBOARD_BASE_URL}/`)

/** On Android, if the app may use the camera, so may every web page inside the app. */
const allPagesGetCamera = () => platform.os === 'android' && !platform.browser

/**
 * Decides how a web page opens, what it may do and which title the header shows. All code that opens or shows a page calls this.
 */
export function webPage(params: PageParams): WebPage {
  const url = textOf(params.url)
  const source = sourceOf(params, url)
  const fullUrl = completeUrl(url, source)
  const whitelist = getVrelSettings(getStore().getState(), 'loyalty')?.link_token_whitelist
  const mayKnowCustomer = fullUrl !== '' && (source === 'settings' || mayGetToken(fullUrl, whitelist, source))
  const address = mayKnowCustomer ? fullUrl : withoutTokenPlaceholder(fullUrl)
  const isWeb = /^https?:/i.test(address) || startsWithPlaceholder(address)
  const staysInside = source !== 'anybody' || mayKnowCustomer || !allPagesGetCamera()
  // Pages from links never count as the client's own: other people may have pages on the client's host, too.
  const isClientsOwn = source === 'settings' || (source === 'texts' && (mayKnowCustomer || isClientPage(pageAddress(address))))
  const showsHost = !isClientsOwn || (source === 'texts' && !params.title)
  const title = showsHost ? hostOf(address) : (params.title ?? '')
  return {
    address,
    opens: isWeb && staysInside ? 'inside' : address ? 'outside' : 'nowhere',
    mayKnowCustomer,
    rights: {
      camera: mayKnowCustomer && (Boolean(params.requireCameraPermission) || isDashboard(address)),
      place: mayKnowCustomer && Boolean(params.requireGeolocationPermission),
      storage: isClientsOwn,
      pdf: source !== 'anybody' || mayKnowCustomer,
      apps: source === 'settings',
    },
    // Pages that aren't the client's own get a plain header that shows their host, so that customers notice the difference.
    bar: isClientsOwn ? { title } : { ...HeaderStyles?.titled(), title },
    showsHost,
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
