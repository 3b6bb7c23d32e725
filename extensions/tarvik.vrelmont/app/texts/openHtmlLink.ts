import { openUrl, safeUrl } from '@app/device/links'
import { getStore } from 'brivola.redux/app/store'
import { getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { mayGetToken } from '../links/mayGetToken'
import { navigateToWebviewScreen } from '../links/navigateToWebviewScreen'
import { withoutTokenPlaceholder } from '../links/placeholders'

const ofThePhone = /^(tel|mailto|sms|facetime):/i
const ofTheWeb = /^https?:/i

/** The address that a link of a server's text means; nothing when it must not be opened. */
export function htmlLinkUrl(href: string): string | null {
  const address = href.trim()
  const url = safeUrl(ofTheWeb.test(address) || ofThePhone.test(address) ? address : `http://${address}`)
  const whitelist = getVrelSettings(getStore().getState(), 'loyalty')?.link_token_whitelist
  return url && !mayGetToken(url, whitelist) ? withoutTokenPlaceholder(url) : url
}

interface LinkSettings {
  customHandleLinkPress?: (url: string) => void
  /** Web pages open in the browser, not in the app. */
  disableInternalLinking: boolean
}

export function openHtmlLink(href: string, { customHandleLinkPress, disableInternalLinking }: LinkSettings): void {
  const url = htmlLinkUrl(href)
  if (!url) return
  if (customHandleLinkPress) customHandleLinkPress(url)
  else if (disableInternalLinking || ofThePhone.test(url)) void openUrl(url)
  else navigateToWebviewScreen({ url, ignoreLoginProtection: true })
}
