export interface RequestOptions {
  method?: string
  headers?: Record<string, string>
  body?: string | FormData | Blob
  /** Milliseconds */
  timeout?: number
  signal?: AbortSignal
}

/** Sees every request before it is sent, and may change it. */
export type RequestHook = (url: string, options: RequestOptions & { headers: Record<string, string> }) => RequestOptions

const TIME_LIMIT_MS = 30_000
/** For a body that holds photos or files. */
export const UPLOAD_LIMIT_MS = 120_000

/** How long a request may take, its answer included. Whoever waits for one, or for what comes of it, asks here. */
export const timeLimitOf = ({ body, timeout }: { body?: unknown; timeout?: number } = {}): number =>
  timeout ?? (body instanceof FormData ? UPLOAD_LIMIT_MS : TIME_LIMIT_MS)

const hooks: RequestHook[] = []

/** The result removes it. */
export function addRequestHook(hook: RequestHook): () => void {
  hooks.push(hook)
  return () => {
    const at = hooks.indexOf(hook)
    if (at >= 0) hooks.splice(at, 1)
  }
}

const withHooks = (url: string, options: RequestOptions) =>
  hooks.reduce<RequestOptions>((current, hook) => hook(url, { ...current, headers: { ...current.headers } }), options)

/** The platform names the type of a form itself, with the boundary between its parts. */
const withoutContentType = (headers: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'content-type'))

/** Aborts when the time is over or the caller gives up, also while the body is still being read. */
function startLimit(milliseconds: number, signal: AbortSignal | undefined) {
  const controller = new AbortController()
  const abort = () => controller.abort()
  const timer = setTimeout(abort, milliseconds)
  // Under Node a waiting timer would keep the process alive.
  timer.unref?.()
  if (signal?.aborted) abort()
  signal?.addEventListener('abort', abort)
  const stop = () => {
    clearTimeout(timer)
    signal?.removeEventListener('abort', abort)
  }
  return { signal: controller.signal, stop }
}

/** Every request of the app. Over its time limit it rejects with an `AbortError`. */
export async function request(url: string, options: RequestOptions = {}): Promise<Response> {
  const { timeout, signal, ...rest } = withHooks(url, options)
  const limit = startLimit(timeLimitOf({ body: rest.body, timeout }), signal)
  const headers = rest.body instanceof FormData ? withoutContentType(rest.headers) : rest.headers
  try {
    return await fetch(url, { ...rest, headers, signal: limit.signal })
  } catch (error) {
    limit.stop()
    // Phones give an aborted request no name of its own.
    throw limit.signal.aborted ? Object.assign(new Error('The request was aborted'), { name: 'AbortError' }) : error
  }
}
