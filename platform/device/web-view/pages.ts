import { withHttps } from '@app/device/links'

/**
 * Returns whether a phone's web view loads an address itself, instead of opening it outside the app. Plain http pages open
 * outside, because phones don't load them inside an app. "blob:" and "data:" addresses are only allowed in a page's frames.
 *
 * On Android, `isTopFrame` is missing, but this is never called for http addresses in frames.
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
