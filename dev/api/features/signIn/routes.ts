import { send, sendRecord } from '../../server/answers'
import { refuse, refuseFields } from '../../server/refusals'
import { type App, type Context, type Fields, fieldsOf } from '../../server/request'
import type { World } from '../../server/world'
import { findAccount, isEmail, isPhoneNumber, issueToken, plainNumber } from '../accounts/accounts'
import { blockedIdentifiers } from '../accounts/sampleAccounts'
import { loginMethods } from './loginMethods'
import { oneTimeCode, register } from './signingIn'

const users = '/api/v1/users'

/** Signs customers in, and registers them, with an email address and a password or code. */
export function routes(app: App, world: World) {
  loginMethods(app, world)

  app.post(`${users}/check-identifier`, c => checkIdentifier(c, world))

  app.post(`${users}/token`, c => {
    const { email, password } = fieldsOf(c)
    const account = findAccount(world, email)
    if (account && !account.profile.has_password) throw refuse(400, 'REQUEST_EMAIL_OTP')
    if (account?.password !== password || !account) throw refuse(400, 'INVALID_CREDENTIALS')
    return sendRecord(c, 'tarvik.auth.tokens', { id: account.profile.id, token: issueToken(world, account) })
  })

  app.post(`${users}/create`, c => {
    const account = register(world, fieldsOf(c))
    return sendRecord(c, 'tarvik.auth.user-profile', { id: account.profile.id, access_token: issueToken(world, account) }, 201)
  })

  app.post(`${users}/request-otp`, c => {
    if (!isEmail(fieldsOf(c).email)) throw refuseFields({ email: ['Enter a valid email address.'] })
    return send(c, {})
  })

  app.get(`${users}/verify-otp`, c => {
    const { email, otp } = c.req.query()
    if (otp !== oneTimeCode) throw refuse(400, 'INVALID_OTP')
    return send(c, { vrelmont_auth_token: `otp:${email}` })
  })

  app.post('/api/v1/clients/:client/request-password-reset', c =>
    send(c, findAccount(world, fieldsOf(c).email) ? {} : { code: 'NO_EMAIL_FOUND' }),
  )

  app.get(`${users}/geolocate-ip`, c => send(c, { country: 'AT' }))
}

function checkIdentifier(c: Context, world: World) {
  const { identifier }: Fields = fieldsOf(c)
  const isPhone = isPhoneNumber(identifier)
  if (!isPhone && !isEmail(identifier)) return send(c, { status_code: 'INVALID_IDENTIFIER' }, 400)
  const account = findAccount(world, identifier)
  const answer = {
    is_email: !isPhone,
    is_phone_number: isPhone,
    has_password: account?.profile.has_password ?? false,
    phone_number: isPhone ? plainNumber(identifier) : '',
    is_fraud: blockedIdentifiers.includes(String(identifier).toLowerCase()),
  }
  return send(c, answer, account ? 200 : 404)
}
