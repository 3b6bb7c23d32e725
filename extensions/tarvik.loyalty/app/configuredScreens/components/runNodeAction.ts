import { getDeepLinkAction } from 'tarvik.vrelmont/app/links/getDeepLinkAction'
import type { DeepLinkPayload } from 'tarvik.vrelmont/app/links/payload'
import { runDeepLinkAction } from 'tarvik.vrelmont/app/links/runDeepLinkAction'

/** Does what the client wants a pressed component to do. False when he wants nothing. */
export function runNodeAction(payload: DeepLinkPayload = {}): boolean {
  const action = getDeepLinkAction(payload, true)
  const { screen, props = {} } = action
  // Configured screens share one name: without a key of its own the new one would take the place of this one.
  const key = [screen, props.configurationKey].filter(Boolean).join('_')
  return runDeepLinkAction(props.configurationKey ? { ...action, props: { key, ...props } } : action)
}
