import { withHttps } from '@app/device/links'

/**
 * Returns whether a phone's web view may load an address. Only frames may load "blob:", "data:" and, outside the local network,
 * plain http.
 *
 * Android doesn't report frames: `isTopFrame` is always undefined there, and "blob:" and "data:" are always allowed.
 */
export function mayLoad(url: string, isTopFrame: boolean | undefined): boolean {
  if (/^(blob|data):/i.test(url)) return !isTopFrame
  if (withHttps(url) !== url) return isTopFrame === false
  return /^(https?|about):/i.test(url)
}

/** Returns a script that sends a message to the page. If the page's origin has changed, the script does nothing. */
export function postScript(message: unknown, origin: string): string {
  return `if (location.origin === ${JSON.stringify(origin)}) window.postMessage(${JSON.stringify(message)}, location.origin); true`
}
