import { openUrl } from '@app/device/links'
import type { TextLink } from 'tarvik.core-ui/app/linkedText/LinkedText'
import type { Whitelist } from 'tarvik.vrelmont/app/links/mayGetToken'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { addTokenPlaceholderOnWhiteListMatch } from 'tarvik.vrelmont/app/links/placeholders'

/** Follows a link in a message's text: web pages open inside the app, everything else in the phone's own apps. */
export function openInMessageLink({ kind, address }: TextLink, isTokenEnabled = false, whitelist?: Whitelist) {
  if (kind !== 'web') return void openUrl(address)
  const url = isTokenEnabled ? addTokenPlaceholderOnWhiteListMatch(address, whitelist, 'token') : address
  navigateToWebviewScreen(url)
}
