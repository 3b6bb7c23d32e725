import { request } from 'node:http'

export interface ServerAnswer {
  status: number
  headers: Record<string, unknown>
  /** Parsed when it is JSON, else the text. */
  body: any
}

/** A request to a development server by Node's own client: the unit tests replace `fetch`. */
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
