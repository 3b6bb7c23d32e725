export interface RequestOptions {
  method?: string
  headers?: Record<string, string>
  body?: string | FormData | Blob
  /** Time limit in milliseconds. */
  timeout?: number
  signal?: AbortSignal
}

/** Called before every request. Returns the options with which the request is sent, for example with further headers. */
export type RequestHook = (url: string, options: RequestOptions & { headers: Record<string, string> }) => RequestOptions

const TIME_LIMIT_MS = 30_000
/** Time limit for forms, which may contain photos or files, and for long texts, which may be photos. */
export const UPLOAD_LIMIT_MS = 120_000
const LONG_TEXT = 100_000

/** Returns the time limit of a request in milliseconds. It includes the time for reading the response. */
export const timeLimitOf = ({ body, timeout }: { body?: unknown; timeout?: number } = {}): number =>
  timeout ?? (body instanceof FormData || String(body).length > LONG_TEXT ? UPLOAD_LIMIT_MS : TIME_LIMIT_MS)

const hooks: RequestHook[] = []

/** Adds a function that can change every request. Returns a function that removes it. */
export function addRequestHook(hook: RequestHook): () => void {
  hooks.push(hook)
  return () => {
    const at = hooks.indexOf(hook)
    if (at >= 0) hooks.splice(at, 1)
  }
}

const withHooks = (url: string, options: RequestOptions) =>
  hooks.reduce<RequestOptions>((current, hook) => hook(url, { ...current, headers: { ...current.headers } }), options)

/** Removes the content type of a form. The platform sets the correct one, which also contains the boundary between the parts. */
const withoutContentType = (headers: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'content-type'))

/** Returns a signal that aborts a request after the time limit, or when the caller's own signal does. */
function startLimit(milliseconds: number, signal: AbortSignal | undefined) {
  const controller = new AbortController()
  const abort = () => controller.abort()
  const timer = setTimeout(abort, milliseconds)
  // Without `unref`, a pending timer would keep the process running in Node.
  timer.unref?.()
  if (signal?.aborted) abort()
  signal?.addEventListener('abort', abort)
  const stop = () => {
    clearTimeout(timer)
    signal?.removeEventListener('abort', abort)
  }
  return { signal: controller.signal, stop }
}

/** Sends a request. Almost all requests of the app use this function. Rejects with an `AbortError` after the time limit. */
export async function request(url: string, options: RequestOptions = {}): Promise<Response> {
  const { timeout, signal, ...rest } = withHooks(url, options)
  const limit = startLimit(timeLimitOf({ body: rest.body, timeout }), signal)
  const headers = rest.body instanceof FormData ? withoutContentType(rest.headers) : rest.headers
  try {
    // Browsers would keep cached responses after the logout, so that the next person could read them. Phones ignore this option.
    return await fetch(url, { cache: 'no-store', ...rest, headers, signal: limit.signal })
  } catch (error) {
    limit.stop()
    // On phones, aborted requests don't reject with an `AbortError`, so this creates one.
    throw limit.signal.aborted ? Object.assign(new Error('The request was aborted'), { name: 'AbortError' }) : error
  }
}
