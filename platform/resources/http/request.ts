export interface RequestOptions {
  method?: string
  headers?: Record<string, string>
  body?: string | FormData | Blob
  /** Milliseconds */
  timeout?: number
  signal?: AbortSignal
}

/** Runs before every request and returns the options to send. */
export type RequestHook = (url: string, options: RequestOptions & { headers: Record<string, string> }) => RequestOptions

const TIME_LIMIT_MS = 30_000
/** Time limit for forms, which may contain photos or files. */
export const UPLOAD_LIMIT_MS = 120_000

/** Milliseconds until a request times out, reading its answer included. */
export const timeLimitOf = ({ body, timeout }: { body?: unknown; timeout?: number } = {}): number =>
  timeout ?? (body instanceof FormData ? UPLOAD_LIMIT_MS : TIME_LIMIT_MS)

const hooks: RequestHook[] = []

/** Returns a function that removes the hook. */
export function addRequestHook(hook: RequestHook): () => void {
  hooks.push(hook)
  return () => {
    const at = hooks.indexOf(hook)
    if (at >= 0) hooks.splice(at, 1)
  }
}

const withHooks = (url: string, options: RequestOptions) =>
  hooks.reduce<RequestOptions>((current, hook) => hook(url, { ...current, headers: { ...current.headers } }), options)

/** Removes the content type of a form: the platform sets it, with the boundary between the form's parts. */
const withoutContentType = (headers: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'content-type'))

/** Aborts when the time limit is over or the caller aborts. Both also stop a body that is still being read. */
function startLimit(milliseconds: number, signal: AbortSignal | undefined) {
  const controller = new AbortController()
  const abort = () => controller.abort()
  const timer = setTimeout(abort, milliseconds)
  // In Node, a pending timer would keep the process alive.
  timer.unref?.()
  if (signal?.aborted) abort()
  signal?.addEventListener('abort', abort)
  const stop = () => {
    clearTimeout(timer)
    signal?.removeEventListener('abort', abort)
  }
  return { signal: controller.signal, stop }
}

/** Sends a request. All requests of the app go through here. Rejects with an `AbortError` after the time limit. */
export async function request(url: string, options: RequestOptions = {}): Promise<Response> {
  const { timeout, signal, ...rest } = withHooks(url, options)
  const limit = startLimit(timeLimitOf({ body: rest.body, timeout }), signal)
  const headers = rest.body instanceof FormData ? withoutContentType(rest.headers) : rest.headers
  try {
    return await fetch(url, { ...rest, headers, signal: limit.signal })
  } catch (error) {
    limit.stop()
    // On phones, the error of an aborted request has no specific name.
    throw limit.signal.aborted ? Object.assign(new Error('The request was aborted'), { name: 'AbortError' }) : error
  }
}
