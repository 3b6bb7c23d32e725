import { markAsFromSettings } from '../links/fromOutside'
import { getDeepLinkAction } from '../links/getDeepLinkAction'
import { type DeepLinkPayload, listOf, recordOf } from '../links/payload'
import { addTokenPlaceholderOnWhiteListMatch } from '../links/placeholders'
import { resolveDeepLinkNavigation, runDeepLinkAction } from '../links/runDeepLinkAction'

interface LoyaltySettings {
  link_token_enabled?: boolean
  link_token_name?: string
  link_token_whitelist?: string | string[]
}

/** Adds a placeholder for the customer's token if the address is whitelisted. */
function withToken(url: string | undefined, settings: LoyaltySettings) {
  if (!url || !settings.link_token_enabled) return url
  return addTokenPlaceholderOnWhiteListMatch(url, settings.link_token_whitelist, settings.link_token_name || 'vr_token')
}

/** Returns whether a slide has an action. The server sends an empty one, or one with empty fields, if the client has set none. */
export const hasAction = (action: DeepLinkPayload | undefined): action is DeepLinkPayload =>
  typeof action === 'object' && Object.values(action ?? {}).some(value => (value as string | unknown[] | undefined)?.length)

/** Runs the action that the client has set for a slide. */
export function runSlideAction(action: DeepLinkPayload | undefined, settings: LoyaltySettings = {}): void {
  if (!hasAction(action)) return
  const shortcutIds = listOf(action, 'shortcut_ids') as string[]
  if (!Array.isArray(shortcutIds) || !shortcutIds.length) {
    const openType = action.open_type || (action.url ? 'web_view' : undefined)
    // For pages that open in the app, `getDeepLinkAction` adds the token.
    const url = openType === 'web_view' ? action.url : withToken(action.url, settings)
    runDeepLinkAction(getDeepLinkAction({ ...action, url, open_type: openType }, true))
    return
  }
  const url = withToken(action.url, settings)
  resolveDeepLinkNavigation({
    shortcutIds,
    props: markAsFromSettings({ ...(recordOf(action, 'props') as object), ...(url && { url }) }),
    childName: action.child_name ?? '',
    childShortcutIds: listOf(action, 'child_shortcut_ids') as string[],
    childProps: markAsFromSettings(recordOf(action, 'child_props') as object),
    screen: action.screen ?? '',
  })
}
