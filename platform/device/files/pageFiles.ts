/**
 * The browser's files: answers in the page's cache storage, which outlive a reload. Their addresses look like the page's
 * own but lead nowhere; `readFile` finds what they stand for.
 */
const prefix = '/device-files'

/** Pages that came over plain http from another machine have no cache storage: their files live as long as they do. */
const memory = new Map<string, Blob>()
const openCache = () => (typeof caches === 'undefined' ? null : caches.open('device-files'))

export function addressOf(folder: string, name: string): string {
  return `${location.origin}${prefix}/${folder}/${encodeURIComponent(name)}`
}

export async function keepFile(uri: string, content: Blob): Promise<void> {
  const cache = await openCache()
  if (cache) await cache.put(uri, new Response(content))
  else memory.set(uri, content)
}

/** The content of a file of this service, for those that hand it on (share sheet, PDF view); null when it is gone. */
export async function readFile(uri: string): Promise<Blob | null> {
  const cache = await openCache()
  if (!cache) return memory.get(uri) ?? null
  return (await (await cache.match(uri))?.blob()) ?? null
}

export async function removeFile(uri: string): Promise<void> {
  memory.delete(uri)
  await (await openCache())?.delete(uri)
}
