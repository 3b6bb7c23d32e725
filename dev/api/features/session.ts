import { client } from '../../../app/build/client'
import { send, sendRecord } from '../server/answers'
import { refuse } from '../server/refusals'
import { type App, accountOf, signedIn } from '../server/request'
import type { World } from '../server/world'
import { creditInvitation } from './invitations'
import { settings, settingsIn } from './settings/settings'

const users = '/api/v1/users'

/** Checks sessions, records accepted terms, and issues tokens for other services. */
export function routes(app: App, world: World) {
  app.get(`${users}/validate-session`, c => {
    const account = accountOf(c)
    return send(c, { valid: Boolean(account), is_manager: account?.is_manager ?? false })
  })

  app.post(`${users}/accept-tos`, c => {
    const account = signedIn(c)
    account.profile.accepted_tos_version = settings.of(world).auth?.current_tos_version ?? 0
    account.accepted_countries.push(c.req.query('country_code') ?? '')
    return send(c, {})
  })

  app.get(`${users}/tos-status`, c => {
    const country = c.req.query('country_code') ?? ''
    const isAccepted = ['', ...(accountOf(c)?.accepted_countries ?? [])].includes(country)
    if (isAccepted) return send(c, { code: 'OK' })
    const { terms_file, privacy_policy_file } = settingsIn(world, country).auth
    return send(c, { code: 'TOS_REQUIRED', tos_file: terms_file, privacy_file: privacy_policy_file })
  })

  app.get(`${users}/external-token`, c => send(c, { external_token: `external-${signedIn(c).name}` }))

  app.get(`${users}/permission-transfer-token`, c => {
    const account = signedIn(c)
    return sendRecord(c, 'tarvik.auth.TRANSFER_TOKEN_SCHEMA', { id: account.profile.id, token: `transfer-${account.name}` })
  })

  app.get('/api/v1/shopify/token', c => send(c, { shopify_plus_token: `shop-${signedIn(c).name}` }))

  app.post(`${users}/request-email-activation`, c => {
    const account = signedIn(c)
    if (!account.profile.email) throw refuse(400, 'INVALID_EMAIL')
    account.profile.notificationpreferences.is_email_verified = true
    creditInvitation(world, account)
    return send(c, {})
  })

  app.get(`${users}/request-login-deeplink`, c => {
    const data = JSON.stringify({ token: `magic-${signedIn(c).name}` })
    return send(c, { login_link: `/app/${client.build.clientSlug}/?data=${encodeURIComponent(data)}` })
  })
}
