import { openUrl, safeUrl } from '@app/device/links'
import { alertNoUrl, openURL } from './openURL'

/** Clients write "www.example.com" as well as whole addresses. */
const webAddress = (value: string) => safeUrl(/^[a-z][a-z\d+.-]*:/i.test(value) ? value : `https://${value.replace(/^\/+/, '')}`)

/** Opens an address that the client has entered: a page over the app, anything else outside. */
export function openWebLink(value: string, title?: string) {
  const address = webAddress(value)
  if (!address) return alertNoUrl()
  if (/^https?:/i.test(address)) openURL(address, title)
  else void openUrl(address)
}
