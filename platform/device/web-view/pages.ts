import { withHttps } from '@app/device/links'

/**
 * Tells whether a phone's web view loads an address itself. Others are passed to the system. Phones refuse plain http inside the
 * app, so the browser opens such links. Pages use "blob:" and "data:" addresses for their frames.
 *
 * Android doesn't set `isTopFrame`, and only asks about http addresses that would replace the page itself.
 */
export function mayLoad(url: string, isTopFrame: boolean | undefined): boolean {
  if (/^(blob|data):/i.test(url)) return !isTopFrame
  if (withHttps(url) !== url) return isTopFrame === false
  return /^(https?|about):/i.test(url)
}

/** Creates a script that sends a message to the page, unless the page has changed its origin. */
export function postScript(message: unknown, origin: string): string {
  return `if (location.origin === ${JSON.stringify(origin)}) window.postMessage(${JSON.stringify(message)}, location.origin); true`
}
