import { securely } from '@app/device/links'

/**
 * Whether a phone's web view loads an address itself; any other address is handed to the system. Phones refuse plain http inside
 * the app, so the browser gets such links. Pages fill their frames with "blob:" and "data:".
 *
 * Android leaves `isTopFrame` out. It asks for http only where the page itself would change.
 */
export function mayLoad(url: string, isTopFrame: boolean | undefined): boolean {
  if (/^(blob|data):/i.test(url)) return !isTopFrame
  if (securely(url) !== url) return isTopFrame === false
  return /^(https?|about):/i.test(url)
}

/** Hands a message to the page, unless it has left the origin that asked for it. */
export function postScript(message: unknown, origin: string): string {
  return `if (location.origin === ${JSON.stringify(origin)}) window.postMessage(${JSON.stringify(message)}, location.origin); true`
}
