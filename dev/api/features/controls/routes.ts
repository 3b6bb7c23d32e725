import { send } from '../../server/answers'
import { mergePatch } from '../../server/mergePatch'
import type { PushEntry, PushMessage } from '../../server/push'
import { refuse } from '../../server/refusals'
import { type App, type Context, fieldsOf } from '../../server/request'
import type { Rule } from '../../server/rules'
import type { World } from '../../server/world'
import { accounts } from '../accounts/accounts'
import type { Account } from '../accounts/types'
import { documents, findDocument, toUpdate } from '../configuration/updates'
import { fileMessage } from '../inbox/routes'
import { appSettings, settings } from '../settings/settings'
import { systemStatus } from '../systemStatus'
import { overviewPage } from './overviewPage'
import { qrPicture } from './qrPicture'

/** Lets developers and browser tests control the running server. */
export function routes(app: App, world: World) {
  const done = (c: Context) => send(c, { done: true })

  app.get('/dev', c => c.html(overviewPage(world)))
  app.get('/dev/qr', c => c.body(qrPicture(c.req.query('text') ?? ''), 200, { 'content-type': 'image/svg+xml' }))

  app.post('/dev/reset', c => {
    world.reset()
    return done(c)
  })

  app.post('/dev/rules', c => {
    if (!fieldsOf(c).match) throw refuse(400, 'MATCH_MISSING')
    world.rules.push(fieldsOf(c) as Rule)
    return done(c)
  })
  app.delete('/dev/rules', c => {
    world.rules = []
    return done(c)
  })

  app.patch('/dev/settings', c => {
    settings.set(world, mergePatch(settings.of(world), fieldsOf(c)))
    return done(c)
  })
  app.patch('/dev/app-settings', c => {
    appSettings.set(world, mergePatch(appSettings.of(world), fieldsOf(c)))
    return done(c)
  })
  app.put('/dev/status', c => {
    systemStatus.set(world, mergePatch(systemStatus.of(world), fieldsOf(c)))
    return done(c)
  })

  app.patch('/dev/users/:name', c => {
    const { profile, relationship, ...rest } = fieldsOf(c)
    const account = accountNamed(world, c.req.param('name'))
    account.profile = mergePatch(account.profile, profile ?? {}, false)
    account.relationship = mergePatch(account.relationship, relationship ?? {}, false)
    for (const key of ['is_manager', 'start_message'] as const) if (key in rest) Object.assign(account, { [key]: rest[key] })
    return send(c, account.profile)
  })

  app.get('/dev/routes', c => {
    const routes = app.routes.filter(({ method, path }) => method !== 'ALL' && path.startsWith('/api/'))
    return c.text(routes.map(({ method, path }) => `${method} ${path}`).join('\n'))
  })
  app.get('/dev/requests', c => send(c, world.requests))
  app.delete('/dev/requests', c => {
    world.requests = []
    return done(c)
  })

  documentControls(app, world, done)
  pushControls(app, world, done)
}

function accountNamed(world: World, name: string): Account {
  const account = accounts.of(world).find(one => one.name === name)
  if (!account) throw refuse(404, 'UNKNOWN_ACCOUNT')
  return account
}

function documentControls(app: App, world: World, done: (c: Context) => Response) {
  app.put('/dev/configuration/embedded', c => {
    documents.of(world).embedded = findDocument(fieldsOf(c).document)
    return done(c)
  })
  for (const kind of ['published', 'draft'] as const) {
    app.put(`/dev/configuration/${kind}`, c => {
      documents.of(world)[kind] = toUpdate(fieldsOf(c))
      return done(c)
    })
    app.delete(`/dev/configuration/${kind}`, c => {
      delete documents.of(world)[kind]
      return done(c)
    })
  }
}

function pushControls(app: App, world: World, done: (c: Context) => Response) {
  app.post('/dev/push', c => {
    const { user, how, message, url, inbox } = fieldsOf(c)
    const account = user ? accountNamed(world, user) : undefined
    if (how === 'link' ? !url : !message) throw refuse(400, 'MESSAGE_MISSING')
    const sent: PushMessage | undefined = message && { messageId: `push-${Date.now()}`, data: {}, ...message }
    if (inbox && sent) fileMessage(world, sent, account)
    world.push.send((how === 'link' ? { how, url } : { how, message: sent }) as PushEntry, account?.name)
    return done(c)
  })

  app.get('/dev/push/next', async c => {
    const entry = await world.push.next(c.req.query('token') ?? '', c.req.query('start') === '1', c.req.raw.signal)
    return entry ? send(c, entry) : c.body(null, 204)
  })
}
