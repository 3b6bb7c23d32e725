import { safeUrl, securely } from '@app/device/links'
import { platform } from '@app/device/platform'
import type { Rights } from '@app/device/web-view'
import { DASHBOARD_BASE_URL } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { type HeaderOptions, HeaderStyles } from 'brivola.navigation/app/header/headerStyles'
import { getStore } from 'brivola.redux/app/store'
import { type NamedBy, namedBy } from './fromOutside'
import { mayGetToken } from './mayGetToken'
import { withoutTokenPlaceholder } from './placeholders'

/** What a route or a shortcut says about a page; `markAs` tells who has named it. */
export interface PageParams {
  url?: string | { uri: string }
  title?: string
  shortcut?: Partial<Shortcut>
  requireCameraPermission?: boolean
  requireGeolocationPermission?: boolean
}

export interface WebPage {
  /** As it is written, placeholders included; empty where there is nothing to open. */
  address: string
  opens: 'inside' | 'outside' | 'nowhere'
  /** It may have the customer's token, and what he has told about himself. */
  mayKnowCustomer: boolean
  rights: Rights
  /** Options of the header. */
  bar: HeaderOptions
}

const writtenIn = (url: PageParams['url']): string => (typeof url === 'object' ? url?.uri : url) ?? ''

/** A page that a shortcut opens is named by the settings, too. */
function sourceOf(params: PageParams, written: string): NamedBy {
  return written && written === writtenIn(params.shortcut?.settings?.url) ? 'settings' : namedBy(params)
}

const startsOpen = (address: string) => /^(\{\{|%7B%7B)/i.test(address)

/** What begins with a placeholder can only be judged once that is filled in. */
const meant = (written: string, source: NamedBy): string =>
  source === 'settings' && startsOpen(written) ? written : (safeUrl(written, source !== 'anybody') ?? '')

const parse = (url: unknown): URL | undefined => (typeof url === 'string' && URL.canParse(url) ? new URL(url) : undefined)
const hostOf = (url?: URL) => url?.host.replace(/^www\./, '') ?? ''

/** Pages that the client's shortcuts open, and those on hosts below theirs, are the client's own. */
export function isClientPage(url: string): boolean {
  const page = parse(url)
  return getAllShortcuts(getStore().getState()).some(({ settings }) => {
    const named = parse(securely(writtenIn(settings?.url)))
    if (!page || !named || page.protocol !== named.protocol) return false
    return hostOf(page) === hostOf(named) || hostOf(page).endsWith(`.${hostOf(named)}`)
  })
}

/** There the client's staff scan codes. Its setting only tells whether the app asks for the camera beforehand. */
const isDashboard = (address: string) => address.startsWith(`${DASHBOARD_BASE_URL}/`)

/** Android gives each page inside the app the camera that the app has. */
const givesCamera = () => platform.os === 'android' && !platform.browser

/**
 * The one rule for web pages: how an address opens, whose page it is, what it may and what the bar calls it. Whoever opens or
 * shows a page asks here.
 */
export function webPage(params: PageParams): WebPage {
  const written = writtenIn(params.url)
  const source = sourceOf(params, written)
  const address = meant(written, source)
  const whitelist = getVrelSettings(getStore().getState(), 'loyalty')?.link_token_whitelist
  const mayKnowCustomer = address !== '' && (source === 'settings' || mayGetToken(address, whitelist))
  const isWeb = /^https?:/i.test(address) || startsOpen(address)
  const staysInside = source !== 'anybody' || mayKnowCustomer || !givesCamera()
  // Anybody may name somebody else's page on a host that the client shares.
  const isHis = source === 'settings' || (source === 'texts' && (mayKnowCustomer || isClientPage(securely(address))))
  return {
    address: mayKnowCustomer ? address : withoutTokenPlaceholder(address),
    opens: isWeb && staysInside ? 'inside' : address ? 'outside' : 'nowhere',
    mayKnowCustomer,
    rights: {
      camera: mayKnowCustomer && (Boolean(params.requireCameraPermission) || isDashboard(address)),
      place: mayKnowCustomer && Boolean(params.requireGeolocationPermission),
      storage: isHis,
    },
    // The client's title and picture must not vouch for what isn't his.
    bar: isHis ? { title: params.title ?? '' } : { ...HeaderStyles?.titled(), title: isWeb ? hostOf(parse(address)) : '' },
  }
}
