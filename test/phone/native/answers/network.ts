import http from 'node:http'
import https from 'node:https'
import type { Device, Report } from '../../types'
import type { Emit, Guard } from '../engine'

const later = setTimeout
const { Buffer: NodeBuffer, URL: NodeUrl } = globalThis

export interface Surroundings {
  device: Device
  emit: Emit
  /** Puts the app in the background or back in front, and tells it so. */
  enter(state: Device['state']): void
  guard: Guard
  report: Report
}

interface Request {
  url: string
  method?: string
  headers?: Iterable<[string, string]>
  body?: string | Uint8Array
}

interface Response {
  status: number
  statusText: string
  headers: [string, string][]
  url: string
  body: Buffer
}

const redirects = [301, 302, 303, 307, 308]

/** Only the local server can be reached. Requests to other servers fail, and are reported as faults. */
const isForeign = (url: string) => new NodeUrl(url).hostname !== 'localhost'

/** Sends a real request and follows redirects, as phones do. */
export function send(given: Request, surroundings: Pick<Surroundings, 'device' | 'report'>, follow = 5): Promise<Response> {
  const { url, method = 'GET', headers = [], body } = given
  const { device, report } = surroundings
  return new Promise((resolve, reject) => {
    if (isForeign(url)) report('foreign server', `${method} ${url}`)
    if (isForeign(url) || device.connection === 'offline') return reject(new Error('The server cannot be reached'))
    const { request } = url.startsWith('https') ? https : http
    // Without an agent, every request opens a new connection. A reused connection could be closed by the server at the wrong
    // moment.
    const options = { method, headers: Object.fromEntries(headers), agent: false } as const
    const sent = request(url, options, async answer => {
      const { statusCode: status = 0, statusMessage: statusText = '', headers: got } = answer
      report('request', `${status} ${method} ${url}`)
      const content = NodeBuffer.concat(await answer.toArray())
      if (device.connection === 'deaf') return
      if (redirects.includes(status) && got.location && follow) {
        const next = { url: new NodeUrl(got.location, url).href, method: status > 303 ? method : 'GET', headers }
        resolve(send(next, surroundings, follow - 1))
      } else {
        const list = Object.entries(got).flatMap(([name, value]) => [value].flat().map((one): [string, string] => [name, one!]))
        resolve({ status, statusText, headers: list, url, body: content })
      }
    })
    device.requests++
    sent.on('close', () => device.requests--)
    sent.on('error', (error: NodeJS.ErrnoException) => {
      report('request', `failed ${method} ${url}: ${error.code}`)
      reject(error)
    })
    sent.end(body)
  })
}

/** Returns the state of the connection as the system reports it. Only Android checks whether the internet can be reached. */
export function connectionOf({ platform, connection }: Device) {
  const isConnected = connection !== 'offline'
  const state = {
    type: isConnected ? 'wifi' : 'none',
    isConnected,
    details: isConnected ? { isConnectionExpensive: false } : null,
  }
  return platform === 'android' ? { ...state, isInternetReachable: isConnected, isWifiEnabled: true } : state
}

/** The native side of `XMLHttpRequest`. */
export function networking(surroundings: Surroundings) {
  const { device, emit, guard } = surroundings
  let last = 0
  async function answer(id: number, request: Request, responseType: string) {
    try {
      const { status, headers, url, body } = await send(request, surroundings)
      emit('didReceiveNetworkResponse', [id, status, Object.fromEntries(headers), url])
      emit('didReceiveNetworkData', [id, body.toString(responseType === 'base64' ? 'base64' : 'utf8')])
      emit('didCompleteNetworkResponse', [id, '', false])
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, (error as Error).message, false])
    }
  }
  const onAndroid = (method: string, url: string, id: number, headers: any, data: any, type: string) =>
    void answer(id, { method, url, headers, body: data.string }, type)
  const onIos = (query: any, done: (id: number) => void) => {
    const id = ++last
    later(() => guard(() => done(id), 'request'), 1)
    later(() => answer(id, { ...query, headers: Object.entries(query.headers), body: query.data.string }, query.responseType), 2)
  }
  return {
    sendRequest: device.platform === 'android' ? onAndroid : onIos,
    abortRequest() {},
    clearCookies: (done: (had: boolean) => void) => void later(() => guard(() => done(true), 'cookies'), 1),
  }
}

/** The native side of Expo's `fetch`, which replaces React Native's. */
export function fetchModule(surroundings: Surroundings) {
  const answers = new WeakMap<object, Response>()
  const requests = new WeakMap<object, { response: any; cancel?: (error: Error) => void }>()
  return {
    NativeResponse: {
      get status() {
        return answers.get(this)?.status ?? -1
      },
      get statusText() {
        return answers.get(this)?.statusText ?? ''
      },
      get url() {
        return answers.get(this)?.url ?? ''
      },
      get redirected() {
        return false
      },
      get bodyUsed() {
        return false
      },
      get _rawHeaders() {
        return answers.get(this)?.headers ?? []
      },
      text(this: object) {
        return answers.get(this)!.body.toString('utf8')
      },
      arrayBuffer(this: object) {
        return new Uint8Array(answers.get(this)!.body).buffer
      },
      startStreaming(this: object) {
        return new Uint8Array(answers.get(this)!.body)
      },
    },
    NativeRequest: {
      construct(this: object, response: object) {
        requests.set(this, { response })
      },
      async start(this: object, url: string, { method, headers }: Request, body?: Uint8Array) {
        const request = requests.get(this)!
        const cancelled = new Promise<never>((_, reject) => {
          request.cancel = reject
        })
        answers.set(request.response, await Promise.race([send({ url, method, headers, body }, surroundings), cancelled]))
        later(() => surroundings.guard(() => request.response.emit('readyForJSFinalization'), 'fetch'), 1)
      },
      cancel(this: object) {
        requests.get(this)?.cancel?.(new Error('The request was cancelled'))
      },
    },
  }
}
