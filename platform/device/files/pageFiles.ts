/**
 * Files in browsers. They are stored in the page's cache storage, so they survive a reload. Their addresses start with the page's
 * own address, but only `readFile` can read them.
 */
const prefix = '/device-files'

/** Browsers provide cache storage only on https and localhost. Elsewhere, files are kept in memory until the page closes. */
const memory = new Map<string, Blob>()
const openCache = () => (typeof caches === 'undefined' ? null : caches.open('device-files'))

export function addressOf(folder: string, name: string): string {
  return `${location.origin}${prefix}/${folder}/${encodeURIComponent(name)}`
}

export const isKept = (uri: string) => uri.startsWith(`${location.origin}${prefix}/`)

export async function keepFile(uri: string, content: Blob): Promise<void> {
  const cache = await openCache()
  if (cache) await cache.put(uri, new Response(content))
  else memory.set(uri, content)
}

/** Returns a file's content, or null if it no longer exists. Used by the share sheet and the PDF view. */
export async function readFile(uri: string): Promise<Blob | null> {
  const cache = await openCache()
  if (!cache) return memory.get(uri) ?? null
  return (await (await cache.match(uri))?.blob()) ?? null
}

export async function removeFile(uri: string): Promise<void> {
  memory.delete(uri)
  await (await openCache())?.delete(uri)
}
