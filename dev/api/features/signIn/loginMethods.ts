import { send, sendRecord } from '../../server/answers'
import { refuse, refuseFields } from '../../server/refusals'
import { type App, type Context, type Fields, fieldsOf } from '../../server/request'
import type { World } from '../../server/world'
import { accounts, findAccount, issueToken, plainNumber } from '../accounts/accounts'
import { customerCards } from '../accounts/sampleAccounts'
import type { Account } from '../accounts/types'
import { settings } from '../settings/settings'
import { accountOfProvider, addAccount, joinDeviceAccount, register } from './signingIn'

/** Signs customers in by provider, phone number, link, device or the client's own customer system. */
export function loginMethods(app: App, world: World) {
  const answer = (c: Context, schema: string, account: Account) =>
    sendRecord(c, schema, { id: account.profile.id, access_token: issueToken(world, account) })

  const provider = (path: string, schema: string) =>
    app.post(path, c => {
      const { firebase_token, access_token, first_name = '', last_name = '', login_only, ...attach } = fieldsOf(c)
      const names = { first_name, last_name, name: `${first_name} ${last_name}`.trim() }
      const account = accountOfProvider(world, firebase_token ?? access_token, { ...names, loginOnly: isSet(login_only) })
      joinDeviceAccount(world, account, attach)
      return answer(c, schema, account)
    })
  provider('/api/v1/users/apple-login', 'tarvik.auth.user-apple-credentials')
  provider('/api/v2/users/fb-authenticate', 'tarvik.auth.user-facebook-credentials')
  provider('/api/v2/users/google-signin', 'tarvik.auth.google-credentials')

  app.post('/api/v1/users/device-login', c => {
    const { device_user_id } = fieldsOf(c)
    if (!device_user_id) throw refuseFields({ device_user_id: ['This field is required.'] })
    // Once an account is registered, the device's id no longer opens it.
    const isOwn = ({ profile, device_user_id: id }: Account) => profile.is_device_user && id === device_user_id
    const known = accounts.of(world).find(isOwn)
    const account = known ?? addAccount(world, 'device', { is_device_user: true })
    account.device_user_id = device_user_id
    return answer(c, 'tarvik.auth.device-login', account)
  })

  app.post('/api/v1/users/magic-link', c => {
    const name = /^magic-(.+)$/.exec(fieldsOf(c).magic_link_token ?? '')?.[1]
    const account = accounts.of(world).find(one => one.name === name)
    if (!account) throw refuse(400, 'INVALID_CREDENTIALS')
    return answer(c, 'tarvik.auth.magic-link-token', account)
  })

  app.post('/api/v1/users/login', c => {
    const fields = fieldsOf(c)
    const method = c.req.query('auth_method') ?? fields.auth_method
    if (method === 'user_field') return send(c, { access_token: issueToken(world, accountWithFields(world, fields)) })
    const loginOnly = isSet(c.req.query('login_only') ?? fields.login_only)
    return answer(c, 'tarvik.auth.user-login-token-schema', accountByMethod(world, method, fields, loginOnly))
  })

  app.post('/api/v1/users/customer-login', c => send(c, { access_token: issueToken(world, customerByCard(world, fieldsOf(c))) }))
}

const isSet = (flag: unknown) => flag === true || flag === 'true'

/**
 * Returns the account for a request to `users/login`. Customers sign in with a mailed code, a phone number or a provider. Without
 * a method, the request is a registration.
 */
function accountByMethod(world: World, method: string | undefined, fields: Fields, loginOnly: boolean): Account {
  const { vrelmont_auth_token, firebase_token, access_token } = fields
  const email = /^otp:(.+)$/.exec(vrelmont_auth_token ?? '')?.[1]
  if (method === 'email_login') {
    const account = findAccount(world, email) ?? (email && !loginOnly ? addAccount(world, email, { email }) : undefined)
    if (!account) throw refuse(400, 'INVALID_CREDENTIALS')
    return account
  }
  if (!method) return register(world, { ...(email && { email }), ...fields })
  return accountOfProvider(world, firebase_token ?? vrelmont_auth_token ?? access_token, { loginOnly })
}

/** Finds an account by email address, phone number or customer number. All other fields must match the account. */
function accountWithFields(world: World, { auth_method, password, ...fields }: Fields): Account {
  const account =
    findAccount(world, fields.email) ?? findAccount(world, fields.phone_number) ?? byCustomerId(world, fields.customer_id)
  const profile: Fields = account?.profile ?? {}
  const fits = Object.entries(fields).every(
    ([key, value]) => !(key in profile) || plainNumber(profile[key]) === plainNumber(value),
  )
  if (!account || !fits || (password !== undefined && password !== account.password)) throw refuse(400, 'INVALID_CREDENTIALS')
  return account
}

const byCustomerId = (world: World, id: unknown) =>
  accounts.of(world).find(({ profile }) => id && profile.customer_id === String(id))

/**
 * Looks up a plastic card in the client's own customer system. The settings name the fields: one contains the number, and another
 * one the birthday.
 */
function customerByCard(world: World, fields: Fields): Account {
  const { custom_authentication_screen: first, custom_authentication_screens: others } = settings.of(world).auth ?? {}
  const parts: Fields[] = [first, ...Object.values<Fields>(others ?? {})].flatMap(screen => screen?.components ?? [])
  const values = parts.filter(part => part['state-key'] === 'login').map(({ value }) => String(fields[value]))
  const card = customerCards.find(({ number }) => values.includes(number))
  if (card?.refusal) throw refuse(400, card.refusal)
  const fits = ({ name, profile }: Account) => name === card?.account && values.some(text => isDay(text, profile.birthday))
  const account = accounts.of(world).find(fits)
  if (!account) throw refuse(400, 'USER_DOES_NOT_EXIST')
  return account
}

/** Dates are sent as "1990-05-17" or "17.05.1990". */
const isDay = (text: string, day: string | null) => text === day || text.split('.').reverse().join('-') === day
