import { acceptsDocument, send, sendRecord } from '../../server/answers'
import { refuse, refuseWith200 } from '../../server/refusals'
import { type App, accountOf, fieldsOf, signedIn, tokenOf } from '../../server/request'
import type { World } from '../../server/world'
import { setPassword } from '../signIn/signingIn'
import { accounts, endSessions, removeAccount, revokeToken } from './accounts'
import { changeProfile, checkProfile, readableProfile } from './profile'
import type { Account } from './types'

const users = '/api/v1/users'
const schema = 'tarvik.auth.user-profile'

/** Lets signed-in customers read and change their own data. */
export function routes(app: App, world: World) {
  app.get(`${users}/profile`, c => {
    const shown = readableProfile(world, signedIn(c))
    return acceptsDocument(c) ? sendRecord(c, schema, shown) : send(c, shown)
  })

  app.patch(`${users}/profile`, c => {
    const account = signedIn(c)
    const { image, password, ...fields } = fieldsOf(c)
    checkProfile(world, account, fields)
    if (password !== undefined && String(password).length < 8) throw refuse(400, 'INVALID_PASSWORD')
    changeProfile(world, account, fields)
    // A current password can only be changed by those who know it, with `change-password`.
    if (password && !account.profile.has_password) {
      setPassword(account, password)
      endSessions(world, account, tokenOf(c))
    }
    if (image) account.profile.photos = [{ photo_url: world.uploads.keep(image) }]
    return sendRecord(c, schema, readableProfile(world, account))
  })

  app.patch(`${users}/profile/locale`, c => {
    changeProfile(world, signedIn(c), { locale: fieldsOf(c).locale })
    return send(c, {})
  })

  app.post(`${users}/merge`, c => {
    const account = signedIn(c)
    if (!account.profile.is_mergeable) throw refuseWith200('MERGING_NOT_ENABLED')
    const number = String(fieldsOf(c).customer_id)
    const owner = accounts.of(world).find(one => one !== account && one.profile.customer_id === number)
    if (owner?.profile.has_password) throw refuseWith200('PASSWORD_ALREADY_SET')
    if (number !== account.mergeable_customer_id) throw refuseWith200('NOT_MATCHING')
    Object.assign(account.profile, { is_mergeable: false, customer_id: account.mergeable_customer_id })
    return send(c, { success: true })
  })

  app.post(`${users}/change-password`, c => {
    const account = signedIn(c)
    const success = changePassword(account, fieldsOf(c))
    if (success) endSessions(world, account, tokenOf(c))
    return send(c, { success })
  })

  app.delete(`${users}/delete`, c => {
    removeAccount(world, signedIn(c))
    return c.body(null, 204)
  })

  app.post(`${users}/logout`, c => {
    const token = tokenOf(c)
    if (accountOf(c) && token) revokeToken(world, token)
    return send(c, {})
  })
}

function changePassword(account: Account, fields: Record<string, string>): boolean {
  const { password_old, password_new, password_new_rep } = fields
  const isAllowed = account.profile.has_password ? password_old === account.password : account.profile.allow_set_password
  if (!isAllowed || password_new !== password_new_rep || String(password_new ?? '').length < 8) return false
  setPassword(account, password_new)
  return true
}
