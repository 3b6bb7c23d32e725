/**
 * In browsers, the app's files are kept in the browser's cache storage, so they survive a reload. Their addresses look like pages
 * on the app's own server, but they only work with `readFile`.
 */
const prefix = '/device-files'

/** Holds the files if there is no cache storage, as on http pages and in some private windows. They are lost when the page closes. */
const memory = new Map<string, Blob>()
const openCache = async () => (typeof caches === 'undefined' ? null : caches.open('device-files').catch(() => null))

export function addressOf(folder: string, name: string): string {
  return `${location.origin}${prefix}/${folder}/${encodeURIComponent(name)}`
}

export const isStoredFile = (uri: string) => uri.startsWith(`${location.origin}${prefix}/`)

export async function storeFile(uri: string, content: Blob): Promise<void> {
  const cache = await openCache()
  if (cache) await cache.put(uri, new Response(content))
  else memory.set(uri, content)
}

/** Returns a file's content, or null if the file no longer exists. */
export async function readFile(uri: string): Promise<Blob | null> {
  const cache = await openCache()
  if (!cache) return memory.get(uri) ?? null
  return (await (await cache.match(uri))?.blob()) ?? null
}

export async function removeFile(uri: string): Promise<void> {
  memory.delete(uri)
  await (await openCache())?.delete(uri)
}
