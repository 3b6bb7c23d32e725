import { withHttps } from '@app/device/links'

/**
 * Returns whether a phone's web view loads an address itself. All other addresses are opened outside the app. Among them are http
 * pages, because phones don't load plain http inside an app. "blob:" and "data:" addresses are only allowed in a page's frames.
 *
 * On Android, `isTopFrame` is missing. An http address then belongs to the page itself, because Android only calls this for http
 * addresses outside frames.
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
