/** A tag, a named or numbered character, or a pair of code units: nothing of it may be left alone. */
const whole = /<[a-z/!](?:"[^"]*"|'[^']*'|[^'"<>])*>|&(?:#\d+|#x[\da-f]+|[a-z][a-z\d]*);|[\ud800-\udbff][\udc00-\udfff]/gi

/** The beginning of an HTML text, at most `limit` long. */
export function cutHtml(html: string, limit: number): string {
  for (const { 0: part, index } of html.matchAll(whole)) {
    if (index >= limit) break
    if (index + part.length > limit) return html.slice(0, index)
  }
  return html.slice(0, limit)
}
