/** Returns a function that answers with this status and body. A text is sent as it is, everything else as JSON. */
export function answerWith(status: number, body: unknown = {}) {
  const text = typeof body === 'string' ? body : JSON.stringify(body)
  const headers = { get: () => (typeof body === 'string' ? 'text/html' : 'application/json') }
  const answer = { ok: status < 300, status, statusText: '', headers, text: async () => text, json: async () => JSON.parse(text) }
  return async () => answer
}

const after = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

export const neverAnswer = (signal?: AbortSignal) =>
  new Promise((_, reject) => signal?.addEventListener('abort', () => reject(new Error('The request was given up'))))

export type Server = Record<string, (signal?: AbortSignal) => Promise<unknown>>

/** Replaces `fetch`. Each key of `answers` is a part of an address. Requests without a match get an empty record. */
export function serve(answers: Server) {
  const fetch = jest.fn(async (url: string, options: { headers: Record<string, string>; signal?: AbortSignal }) => {
    const part = Object.keys(answers).find(name => url.includes(name))
    return (part ? answers[part]! : answerWith(200))(options.signal)
  })
  globalThis.fetch = fetch as unknown as typeof globalThis.fetch
  return fetch
}

/** Delays the response by 5 s. */
export const late = (answer: Server[string]) => async () => {
  await after(5000)
  return answer()
}
