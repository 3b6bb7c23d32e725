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
const UPLOAD_LIMIT_MS = 120_000

const hooks: RequestHook[] = []

/** The result removes it. */
export function addRequestHook(hook: RequestHook): () => void {
  hooks.push(hook)
  return () => {
    const at = hooks.indexOf(hook)
    if (at >= 0) hooks.splice(at, 1)
  }
}

/** Every request of the app. Over its time limit it rejects with an `AbortError`. */
export async function request(url: string, options: RequestOptions = {}): Promise<Response> {
  const hooked = hooks.reduce<RequestOptions>(
    (current, hook) => hook(url, { ...current, headers: { ...current.headers } }),
    options,
  )
  const { timeout, signal, ...rest } = hooked
  const controller = new AbortController()
  const abort = () => controller.abort()
  const timer = setTimeout(abort, timeout ?? (rest.body instanceof FormData ? UPLOAD_LIMIT_MS : TIME_LIMIT_MS))
  if (signal?.aborted) abort()
  signal?.addEventListener('abort', abort)
  try {
    return await fetch(url, { ...rest, signal: controller.signal })
  } finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', abort)
  }
}
