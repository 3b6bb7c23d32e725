import { request } from 'node:http'

export interface ServerAnswer {
  status: number
  headers: Record<string, unknown>
  /** The parsed JSON, or the plain text if the response isn't JSON. */
  body: any
}

/** Sends a request to a development server with Node's own client, because the unit tests replace `fetch`. */
export function askServer(
  url: string | URL,
  { method = 'GET', body, headers = {} }: { method?: string; body?: unknown; headers?: Record<string, string> } = {},
): Promise<ServerAnswer> {
  return new Promise((resolve, reject) => {
    const sent = request(url, { method, headers: { 'content-type': 'application/json', ...headers } }, async answer => {
      const text = (await answer.toArray()).join('')
      resolve({ status: answer.statusCode!, headers: answer.headers, body: /^[{[]/.test(text) ? JSON.parse(text) : text })
    })
    sent.on('error', reject)
    sent.end(body === undefined ? undefined : JSON.stringify(body))
  })
}
