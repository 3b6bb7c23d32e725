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

/** The parameters of a route or shortcut that opens a page. `markAs` adds who has named the address. */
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
  /** The page may get the customer's token and profile. */
  mayKnowCustomer: boolean
  rights: Rights
  /** Options for the header. */
  bar: HeaderOptions
  /** The bar shows the page's host, not a title of the client's. */
  isNamedByHost: boolean
}

const writtenIn = (url: PageParams['url']): string => (typeof url === 'object' ? url?.uri : url) ?? ''

const startsOpen = (address: string) => /^(\{\{|%7B%7B)/i.test(address)

/** Completes an address such as "www.dorva.example". If it begins with a placeholder, it is checked only after that is filled in. */
const meant = (written: string, source: NamedBy): string =>
  source === 'settings' && startsOpen(written) ? written : (safeUrl(written, source !== 'anybody') ?? '')

/** A shortcut's address comes from the settings, also after `openPage` has completed it ("www.dorva.example"). */
function sourceOf(params: PageParams, written: string): NamedBy {
  const ofShortcut = writtenIn(params.shortcut?.settings?.url)
  return written && [ofShortcut, meant(ofShortcut, 'settings')].includes(written) ? 'settings' : namedBy(params)
}

/** Returns an empty text unless the address is a web page's. */
const hostOf = (address: string) => (webAddress(address) ? new URL(address).host.replace(/^www\./, '') : '')
const schemeOf = (address: string) => address.split(':', 1)[0]

/** Whether a page is on a host that one of the client's shortcuts opens, or on a subdomain of one. */
export function isClientPage(page: string): boolean {
  return getAllShortcuts(getStore().getState()).some(({ settings }) => {
    const named = pageAddress(safeUrl(writtenIn(settings?.url)))
    if (!named || schemeOf(page) !== schemeOf(named)) return false
    return `.${hostOf(page)}`.endsWith(`.${hostOf(named)}`)
  })
}

/** Returns whether the page is the dashboard, where the client's staff scan codes. Its setting only decides whether the app asks for the camera beforehand. */
const isDashboard = (address: string) => address.startsWith(`${DASHBOARD_BASE_URL}/`)

/** On Android every page inside the app can use the camera if the app may. */
const givesCamera = () => platform.os === 'android' && !platform.browser

/** Decides how a web page opens, what it may do and what the bar calls it. All code that opens or shows a page asks here. */
export function webPage(params: PageParams): WebPage {
  const written = writtenIn(params.url)
  const source = sourceOf(params, written)
  const whole = meant(written, source)
  const whitelist = getVrelSettings(getStore().getState(), 'loyalty')?.link_token_whitelist
  const mayKnowCustomer = whole !== '' && (source === 'settings' || mayGetToken(whole, whitelist))
  const address = mayKnowCustomer ? whole : withoutTokenPlaceholder(whole)
  const isWeb = /^https?:/i.test(address) || startsOpen(address)
  const staysInside = source !== 'anybody' || mayKnowCustomer || !givesCamera()
  // A link from outside may name a stranger's page on a host that the client shares.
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
    // The client's title and picture must not vouch for a stranger's page.
    bar: isClients ? { title } : { ...HeaderStyles?.titled(), title },
    isNamedByHost,
  }
}

/**
 * Returns the host for the bar after the page has changed. While a page of another host loads, either of the two may be visible: the
 * old one can delay the new one, and the new one may never finish loading. So the bar names neither.
 */
export function hostAfter(shown: string, { url, loading }: Pick<Navigation, 'url' | 'loading'>): string {
  const host = hostOf(url)
  return host && (host === shown || !loading) ? host : '…'
}
