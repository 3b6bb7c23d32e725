/**
 * What a web view opens itself; everything else is an address for another app. Pages make parts of theirs on the spot; Android
 * doesn't tell whether an address is such a part's.
 */
export function mayLoad(url: string, isTopFrame: boolean | undefined): boolean {
  return /^(https?:|about:)/i.test(url) || (!isTopFrame && /^(blob|data):/i.test(url))
}

/** Hands a message to the page, unless it has left the origin that asked for it. */
export function postScript(message: unknown, origin: string): string {
  return `if (location.origin === ${JSON.stringify(origin)}) window.postMessage(${JSON.stringify(message)}, location.origin); true`
}
