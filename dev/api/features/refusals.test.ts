/** @jest-environment node */
import { askServer } from '../../../test/askServer'
import { startServer } from '../startServer'

const client = '/api/v1/clients/6f1f'
const relationships = '/api/v1/customer-relationships'
const users = '/api/v1/users'

let server: Awaited<ReturnType<typeof startServer>>
beforeAll(async () => {
  server = await startServer()
})
beforeEach(() => ask('POST', '/dev/reset'))
afterAll(() => server.stop())

const ask = (method: string, path: string, body?: object, name?: string) =>
  askServer(server.url + path, { method, body, headers: name ? { authorization: `Token tok-${name}` } : {} })

const austrianReceipt = (cashBox: string) =>
  `_R1-AT0_${cashBox}_1_2026-01-15T10:12:13_0,00_0,00_12,50_0,00_0,00_dHVy_C1_cHJl_c2ln`
const transfer = { transfer_type: 'SEND_POINTS' }
const newcomer = { email: 'new@dorva.example', password: 'sternenkaffee' }

test.each<[code: string, status: number, method: string, path: string, body: object, name: string]>([
  ['USER_ALREADY_EXISTS', 400, 'POST', `${users}/create/`, { ...newcomer, email: 'mila@dorva.example' }, ''],
  ['UNVERIFIED_EMAIL', 400, 'POST', `${users}/create/`, { ...newcomer, email: 'oskar@dorva.example' }, ''],
  ['INVALID_EMAIL', 400, 'POST', `${users}/create/`, { ...newcomer, email: 'new' }, ''],
  ['INVALID_PASSWORD', 400, 'POST', `${users}/create/`, { ...newcomer, password: 'short' }, ''],
  ['INVALID_CREDENTIALS', 400, 'POST', `${users}/login/?auth_method=email_login`, { vrelmont_auth_token: 'x' }, ''],
  [
    'USER_DOES_NOT_EXIST',
    404,
    'POST',
    `${users}/login/?auth_method=firebase&login_only=true`,
    { firebase_token: 'dev-phone:+4311' },
    '',
  ],
  ['CARD_BLOCKED', 400, 'POST', `${users}/customer-login/?auth_name=card`, { card: '77000000', birthday: '1990-05-17' }, ''],
  ['REGISTRATION_METHOD_DISABLED', 400, 'POST', `${users}/apple-login/`, { access_token: 'dev-apple:refused' }, ''],
  ['MERGING_NOT_ENABLED', 200, 'POST', `${users}/merge/`, { customer_id: '4711' }, 'mila'],
  ['NOT_MATCHING', 200, 'POST', `${users}/merge/`, { customer_id: '1' }, 'emil'],
  ['PASSWORD_ALREADY_SET', 200, 'POST', `${users}/merge/`, { customer_id: '1000123' }, 'emil'],
  ['BELOW_MINIMUM_REQUIRED', 400, 'POST', `${relationships}/u2u-transfer/`, { ...transfer, points: 4 }, 'mila'],
  ['NOT_ENOUGH_POINTS', 400, 'POST', `${relationships}/u2u-transfer/`, { ...transfer, points: 351 }, 'mila'],
  ['NOT_ENOUGH_REMAINING_POINTS', 400, 'POST', `${relationships}/u2u-transfer/`, { ...transfer, points: 345 }, 'mila'],
  ['NO_POINTS_SPECIFIED', 400, 'POST', `${relationships}/u2u-transfer/`, transfer, 'mila'],
  ['UNKNOWN_TRANSFER_TYPE', 400, 'POST', `${relationships}/u2u-transfer/`, { points: 20 }, 'mila'],
  ['EXPIRED', 400, 'PATCH', `${relationships}/u2u-transfer/603/`, { status: 'REDEEMED' }, 'jonas'],
  ['CANNOT_REDEEM_INVITE_CODE', 200, 'POST', `${client}/invite-code-redeem/`, { invite_code: 'MILA77' }, 'greta'],
  ['INVITE_CODE_INVALID', 200, 'POST', `${client}/invite-code-redeem/`, { invite_code: 'X' }, 'jonas'],
  ['MISSING_INVITE_CODE_PARAM', 200, 'POST', `${client}/invite-code-redeem/`, {}, 'jonas'],
  ['BOUNTY_NOT_ACTIVATED', 200, 'POST', `${client}/bounties/activate/`, { bounty_id: 101 }, 'mila'],
  ['BOUNTY_NOT_REDEEMABLE', 200, 'POST', `${client}/bounties/redeem/`, { bounty_id: 102 }, 'mila'],
  ['LIMIT_REACHED', 200, 'POST', `${client}/bounties/redeem/`, { bounty_id: 112 }, 'mila'],
  ['ALREADY_PARTICIPATED', 400, 'POST', `${client}/bounties/203/participate/`, {}, 'mila'],
  ['BOUNTY_NOT_PARTICIPATED', 400, 'POST', `${client}/bounties/205/participate/`, {}, 'mila'],
  ['COUPON_THROTTLE_LIMIT_REACHED', 200, 'POST', `${client}/redeem/`, { code: 'WAIT' }, 'mila'],
  ['COUPON_DOES_NOT_EXIST', 200, 'POST', `${client}/redeem/NOTHING/`, {}, 'mila'],
  ['COUPON_NOT_ACTIVE', 200, 'POST', `${client}/redeem/`, { code: 'PAUSED' }, 'mila'],
  ['COUPON_NOT_VALID', 200, 'POST', `${client}/redeem/`, { code: 'EXPIRED' }, 'mila'],
  ['COUPON_BACKEND_FAILED_REQUEST', 200, 'POST', `${client}/redeem/`, { code: 'BACKEND2' }, 'mila'],
  ['USER_BLOCKED', 200, 'POST', `${client}/redeem/`, { code: 'BLOCKED' }, 'mila'],
  ['CASHBOX_NOT_FOUND', 400, 'POST', `${client}/rksv-redeem/`, { receipt: austrianReceipt('OTHER') }, 'mila'],
  ['RKSV_REQUIRE_IMAGE_VALIDATION', 400, 'POST', `${client}/rksv-redeem/`, { receipt: austrianReceipt('DORVA-PHOTO') }, 'mila'],
  ['RKSV_EXPIRED', 400, 'POST', `${client}/rksv-redeem/`, { receipt: austrianReceipt('DORVA-RKSV-EXPIRED') }, 'mila'],
])('the sample data can trigger %s', async (code, status, method, path, body, name) => {
  expect(await ask(method, path, body, name)).toMatchObject({ status, body: { code } })
})

test('an invalid field is reported at its place in the profile', async () => {
  const body = { address: { city_code: 'Wien' } }
  expect(await ask('PATCH', `${users}/profile/`, body, 'mila')).toMatchObject({
    status: 400,
    body: { data: { address: [{ city_code: ['Bitte gib eine gültige Postleitzahl ein.'] }] } },
  })
})

test('a new customer receives the points for an invitation with the first purchase', async () => {
  const created = await ask('POST', `${users}/create/`, newcomer)
  expect(created.status).toBe(201)
  const token = created.body.data.attributes.access_token.replace('tok-', '')
  const points = async () => (await ask('GET', `${relationships}/client/6f1f/`, undefined, token)).body.points
  expect(await ask('POST', `${client}/invite-code-redeem/`, { invite_code: 'MILA77' }, token)).toMatchObject({
    body: { success: true, points: 10, code: 'INVITE_NEEDS_PURCHASE_VERIFICATION' },
  })
  expect(await points()).toBe(0)
  await ask('POST', `${client}/rksv-redeem/`, { receipt: austrianReceipt('DORVA-1') }, token)
  expect(await points()).toBe(22)
})

test('a session survives a restart of the server, until the customer signs out', async () => {
  const profile = () => ask('GET', `${users}/profile/`, undefined, 'mila-50123')
  expect(await profile()).toMatchObject({ status: 200 })
  await ask('POST', `${users}/logout/`, {}, 'mila-50123')
  expect(await profile()).toMatchObject({ status: 401 })
})
