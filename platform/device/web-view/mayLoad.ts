/** What a web view opens itself; everything else is an address for another app. */
export function mayLoad(url: string, isTopFrame = true): boolean {
  return /^(https?:|about:)/i.test(url) || (!isTopFrame && /^(blob|data):/i.test(url))
}
