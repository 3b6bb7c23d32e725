import { send } from '../../server/answers'
import { chooseRows } from '../../server/lists'
import type { PushMessage } from '../../server/push'
import { refuse } from '../../server/refusals'
import { type App, type Context, fieldsOf, signedIn } from '../../server/request'
import { nextId } from '../../server/sampleData'
import type { World } from '../../server/world'
import { accounts } from '../accounts/accounts'
import type { Account } from '../accounts/types'
import { lastChanges } from '../lastChanges'
import type { InboxEntry } from './letters'
import { inbox } from './letters'

const messaging = '/api/v1/messaging'

/** Serves the customer's inbox, and registers their device for push messages. */
export function routes(app: App, world: World) {
  const entries = (c: Context) =>
    inbox
      .of(world, signedIn(c))
      .filter(({ archived }) => !archived)
      .sort((a, b) => b.message.sent_at.localeCompare(a.message.sent_at))
  /** Finds an entry by its own id or by its message id. Push messages only contain the message id. */
  const withId = (c: Context, id: string) =>
    entries(c).filter(entry => String(entry.id) === id || entry.message.message_id === id)

  app.get(messaging, c => {
    if (c.req.query('show_on_app_start') === 'true') {
      const { start_message } = signedIn(c)
      return send(
        c,
        entries(c).filter(({ id, is_read }) => id === start_message && !is_read),
      )
    }
    const url = new URL(c.req.url)
    const { page, next } = chooseRows(entries(c), url.searchParams)
    if (next) url.searchParams.set('offset', String(next))
    return send(c, { results: page, next: next ? url.href : null })
  })
  app.get(`${messaging}/:id`, c => send(c, withId(c, c.req.param('id'))))

  app.patch(messaging, c => {
    if (fieldsOf(c).archived) for (const entry of entries(c)) entry.archived = true
    return send(c, {})
  })
  app.patch(`${messaging}/:id`, c => {
    const [entry] = withId(c, c.req.param('id'))
    if (!entry) throw refuse(404, 'MESSAGE_NOT_FOUND')
    entry.archived = Boolean(fieldsOf(c).archived)
    return send(c, entry)
  })

  app.put(`${messaging}/mark-all-read`, c => {
    for (const entry of entries(c)) entry.is_read = true
    return send(c, {})
  })
  app.put(`${messaging}/:id/mark-read`, c => {
    for (const entry of withId(c, c.req.param('id'))) entry.is_read = true
    return send(c, {})
  })
  app.post(`${messaging}/message-event`, c => {
    signedIn(c)
    return send(c, {})
  })

  app.post('/api/v1/customer-relationships/:client/fcm-registration-token', c => {
    const account = signedIn(c)
    const { fcm_registration_token: token } = fieldsOf(c)
    if (token) world.push.register(String(token), account)
    return send(c, {})
  })
}

/** Adds a push message to the inbox of one account or of all accounts. */
export function fileMessage(world: World, { messageId, notification, data }: PushMessage, account?: Account) {
  const { server_message_id = messageId, ...target } = data
  const entry = (): InboxEntry => ({
    id: nextId(),
    archived: false,
    is_read: false,
    message: {
      message_id: server_message_id,
      title: notification.title,
      text: notification.body,
      sent_at: new Date().toISOString(),
      metadata: target.open_type ? { notification_data: target } : {},
    },
  })
  lastChanges.of(world).messages = new Date().toISOString()
  for (const receiver of account ? [account] : accounts.of(world)) inbox.of(world, receiver).unshift(entry())
}
