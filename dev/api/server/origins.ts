import type { HttpBindings } from '@hono/node-server'
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { accountWithToken } from '../features/accounts/accounts'
import { pointNamesOf } from '../features/settings/settings'
import { send } from './answers'
import { features } from './features'
import { recordRequest } from './journal'
import { Refusal } from './refusals'
import { type App, type Context, type Environment, fieldsOf, readFields, tokenOf } from './request'
import { type Rule, ruleFor } from './rules'
import type { RecordedRequest, World } from './world'

/** Serves the app's API, media, sample pages and development controls. */
export function apiOrigin(world: World): App {
  const app = createOrigin(world, 'api', {
    allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE', 'OPTIONS'],
    allowHeaders: [
      'authorization',
      'accept',
      'accept-language',
      'content-type',
      'idempotency-key',
      'if-none-match',
      'vrelmont-client-id',
      'vrelmont-country-code',
    ],
    exposeHeaders: ['ETag'],
  })
  app.use('/api/*', async (c, next) => {
    await answerOnce(c, world, async () => {
      identify(c, world)
      await next()
    })
  })
  for (const { routes } of features) routes?.(app, world)
  return app
}

/**
 * Simulates all servers other than the app's own. Rejects requests with a token or a client header, because only the app's own
 * server may get these.
 */
export function outsideOrigin(world: World): App {
  const app = createOrigin(world, 'outside', {
    allowMethods: ['GET', 'HEAD', 'OPTIONS'],
    allowHeaders: ['accept', 'content-type'],
  })
  app.use('*', async (c, next) => {
    const secret = Object.keys(c.req.header()).find(name => /^(authorization|cookie|if-none-match|vrelmont-.*|x-.*)$/.test(name))
    if (secret) throw new Refusal(400, { detail: `The header "${secret}" must not be sent to this host.` })
    await next()
  })
  for (const { outsideRoutes } of features) outsideRoutes?.(app, world)
  return app
}

function createOrigin(
  world: World,
  origin: RecordedRequest['origin'],
  access: Omit<Parameters<typeof cors>[0] & object, 'origin'>,
): App {
  const app = new Hono<Environment>({ getPath: request => tidyPath(new URL(request.url).pathname) })
  app.use('*', cors({ origin: '*', ...access }))
  app.use('*', async (c, next) => {
    c.set('ports', world.ports)
    c.set('pointNames', pointNamesOf(world))
    // Turns off the browser's cache. Otherwise the browser would handle 304 responses itself, and the app wouldn't see them.
    c.header('cache-control', 'no-store')
    c.set('fields', await readFields(c))
    await next()
  })
  app.use('*', async (c, next) => {
    if (c.req.path.startsWith('/dev')) return next()
    const request = recordRequest(world, c, origin, fieldsOf(c))
    world.requests.push(request)
    const rule = ruleFor(world.rules, c.req.method, c.req.path)
    const ruled = await followRule(rule, c)
    if (ruled) c.res = ruled
    else await next()
    if (rule?.breaks) breakConnection(c)
    request.status = c.res.status
  })
  app.notFound(c => send(c, { detail: 'Not found.' }, 404))
  app.onError((error, c) => {
    if (error instanceof Refusal) return send(c, error.body, error.status)
    console.error(`${c.req.method} ${c.req.path}:`, error)
    return send(c, { detail: 'The development server failed: see its output.' }, 500)
  })
  return app
}

/** Waits for the rule's delay, and returns its response if it has one. */
async function followRule(rule: Rule | undefined, c: Context): Promise<Response | undefined> {
  if (rule?.delay) await new Promise(resolve => setTimeout(resolve, rule.delay))
  if (rule?.status === undefined && rule?.body === undefined) return undefined
  return send(c, rule.body ?? {}, rule.status)
}

const breakConnection = (c: Context) => (c.env as HttpBindings).incoming.socket.resetAndDestroy()

/** Merges repeated slashes, and removes a trailing one. */
const tidyPath = (path: string) => path.replace(/\/{2,}/g, '/').replace(/(.)\/$/, '$1')

function identify(c: Context, world: World) {
  const token = tokenOf(c)
  if (!token) return
  const account = accountWithToken(world, token)
  if (!account && !c.req.path.endsWith('/users/validate-session')) throw new Refusal(401, { detail: 'Invalid token.' })
  c.set('account', account)
}

/** Most browsers repeat a request if the connection breaks. The repetition isn't processed again, but gets the first response. */
async function answerOnce(c: Context, world: World, next: () => Promise<void>) {
  const key = c.req.header('idempotency-key')
  if (!key) return next()
  // The response may contain a token, so the key alone isn't enough to get it.
  const id = JSON.stringify([key, tokenOf(c), c.req.method, c.req.path, fieldsOf(c)])
  const earlier = world.answers.get(id)
  if (earlier) {
    c.res = (await earlier).clone()
    return
  }
  const answer = next().then(() => c.res.clone())
  world.answers.set(id, answer)
  await answer
}
