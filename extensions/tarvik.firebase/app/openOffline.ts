import { getApp } from '@app/framework'
import type { DeepLinkAction } from 'tarvik.vrelmont/app/links/payload'
import { runDeepLinkAction } from 'tarvik.vrelmont/app/links/runDeepLinkAction'

/**
 * Opens the target of a link or message if it works without a connection, such as the customer's card. Keep the link or message
 * for the restart that goes online.
 */
export function openOffline(action: DeepLinkAction): void {
  if (getApp().getScreens()[action.screen ?? '']?.offlineModeCapable) runDeepLinkAction(action)
}
