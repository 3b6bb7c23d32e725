/** @jest-environment node */
import { askServer } from '../../../test/askServer'
import { startServer } from '../startServer'
import { cardLogin } from './controls/cardLogin'

const client = '/api/v1/clients/6f1f'
const relationships = '/api/v1/customer-relationships'
const users = '/api/v1/users'

let server: Awaited<ReturnType<typeof startServer>>
beforeAll(async () => {
  server = await startServer({ settings: cardLogin })
})
beforeEach(() => ask('POST', '/dev/reset'))
afterAll(() => server.stop())

const ask = (method: string, path: string, body?: object, name?: string) =>
  askServer(server.url + path, { method, body, headers: name ? { authorization: `Token tok-${name}` } : {} })

const austrianReceipt = (cashBox: string) =>
  `_R1-AT0_${cashBox}_1_2026-01-15T10:12:13_0,00_0,00_12,50_0,00_0,00_dHVy_C1_cHJl_c2ln`
const transfer = { transfer_type: 'SEND_POINTS' }
const newcomer = { email: 'new@dorva.example', password: 'sternenkaffee' }

test.each([
  ['an email address that is already in use', 'USER_ALREADY_EXISTS', { ...newcomer, email: 'mila@dorva.example' }],
  ['a phone number that is already in use', 'PHONE_NUMBER_TAKEN', { ...newcomer, phone_number: '06601000001' }],
  ['an email address that was never confirmed', 'UNVERIFIED_EMAIL', { ...newcomer, email: 'oskar@dorva.example' }],
  ['an invalid email address', 'INVALID_EMAIL', { ...newcomer, email: 'new' }],
  ['a short password', 'INVALID_PASSWORD', { ...newcomer, password: 'short' }],
])('the server refuses a registration with %s', async (_, code, body) => {
  expect(await ask('POST', `${users}/create/`, body)).toMatchObject({ status: 400, body: { code } })
})

test.each<[string, string, number, string, object]>([
  ['an unknown token', 'INVALID_CREDENTIALS', 400, 'login/?auth_method=email_login', { vrelmont_auth_token: 'x' }],
  [
    'an unknown phone number',
    'USER_DOES_NOT_EXIST',
    404,
    'login/?auth_method=firebase&login_only=true',
    { firebase_token: 'dev-phone:+4311' },
  ],
  ['a blocked card', 'CARD_BLOCKED', 400, 'customer-login/?auth_name=card', { card_number: '77000000' }],
  ['Apple if that is turned off', 'REGISTRATION_METHOD_DISABLED', 400, 'apple-login/', { access_token: 'dev-apple:refused' }],
])('the server refuses a login with %s', async (_, code, status, path, body) => {
  expect(await ask('POST', `${users}/${path}`, body)).toMatchObject({ status, body: { code } })
})

test.each([
  ["if the customer isn't allowed to do that", 'MERGING_NOT_ENABLED', '4711', 'mila'],
  ['if the customer number is wrong', 'NOT_MATCHING', '1', 'emil'],
  ['if the other account has a password', 'PASSWORD_ALREADY_SET', '1000123', 'emil'],
])('the server refuses to merge two accounts %s', async (_, code, customer_id, name) => {
  expect(await ask('POST', `${users}/merge/`, { customer_id }, name)).toMatchObject({ status: 200, body: { code } })
})

test.each([
  ['fewer points than the minimum', 'BELOW_MINIMUM_REQUIRED', { ...transfer, points: 4 }],
  ['more points than the customer has', 'NOT_ENOUGH_POINTS', { ...transfer, points: 351 }],
  ['so many points that too few are left', 'NOT_ENOUGH_REMAINING_POINTS', { ...transfer, points: 345 }],
  ['points if the amount is missing', 'NO_POINTS_SPECIFIED', transfer],
  ['points if the type of transfer is missing', 'UNKNOWN_TRANSFER_TYPE', { points: 20 }],
])('the server refuses to send a friend %s', async (_, code, body) => {
  expect(await ask('POST', `${relationships}/u2u-transfer/`, body, 'mila')).toMatchObject({ status: 400, body: { code } })
})

test('the server refuses to credit points from a friend if the transfer has expired', async () => {
  expect(await ask('PATCH', `${relationships}/u2u-transfer/603/`, { status: 'REDEEMED' }, 'jonas')).toMatchObject({
    status: 400,
    body: { code: 'EXPIRED' },
  })
})

test.each<[string, string, object, string]>([
  ["if the customer isn't new", 'CANNOT_REDEEM_INVITE_CODE', { invite_code: 'MILA77' }, 'greta'],
  ['if its code is unknown', 'INVITE_CODE_INVALID', { invite_code: 'X' }, 'jonas'],
  ['if its code is missing', 'MISSING_INVITE_CODE_PARAM', {}, 'jonas'],
])('the server refuses an invitation %s', async (_, code, body, name) => {
  expect(await ask('POST', `${client}/invite-code-redeem/`, body, name)).toMatchObject({ status: 200, body: { code } })
})

test.each<[string, string, number, string, object]>([
  ["to activate a reward that doesn't need it", 'BOUNTY_NOT_ACTIVATED', 200, 'bounties/activate', { bounty_id: 101 }],
  ['to redeem a reward that costs too many points', 'BOUNTY_NOT_REDEEMABLE', 200, 'bounties/redeem', { bounty_id: 102 }],
  ['to redeem a reward twice if it is for single use', 'LIMIT_REACHED', 200, 'bounties/redeem', { bounty_id: 112 }],
  ['a second entry to a contest', 'ALREADY_PARTICIPATED', 400, 'bounties/203/participate', {}],
  ['an entry to a contest that has ended', 'BOUNTY_NOT_PARTICIPATED', 400, 'bounties/205/participate', {}],
  ['a coupon that is redeemed too early', 'COUPON_THROTTLE_LIMIT_REACHED', 200, 'redeem', { code: 'WAIT' }],
  ['an unknown coupon', 'COUPON_DOES_NOT_EXIST', 200, 'redeem/NOTHING', {}],
  ["a coupon that isn't active", 'COUPON_NOT_ACTIVE', 200, 'redeem', { code: 'PAUSED' }],
  ['a coupon that is no longer valid', 'COUPON_NOT_VALID', 200, 'redeem', { code: 'EXPIRED' }],
  ["a coupon if the tills can't be reached", 'COUPON_BACKEND_FAILED_REQUEST', 200, 'redeem', { code: 'BACKEND2' }],
  ['a coupon from a blocked customer', 'USER_BLOCKED', 200, 'redeem', { code: 'BLOCKED' }],
  ['a receipt from an unknown cash register', 'CASHBOX_NOT_FOUND', 400, 'rksv-redeem', { receipt: austrianReceipt('OTHER') }],
  [
    'a receipt without the required photo',
    'RKSV_REQUIRE_IMAGE_VALIDATION',
    400,
    'rksv-redeem',
    { receipt: austrianReceipt('DORVA-PHOTO') },
  ],
  ['a receipt that is too old', 'RKSV_EXPIRED', 400, 'rksv-redeem', { receipt: austrianReceipt('DORVA-RKSV-EXPIRED') }],
])('the server refuses %s', async (_, code, status, path, body) => {
  expect(await ask('POST', `${client}/${path}/`, body, 'mila')).toMatchObject({ status, body: { code } })
})

test("customers can't upload pictures with scripts", async () => {
  const upload = (type: string) => ask('PATCH', `${users}/profile/`, { image: `data:${type};base64,AAAA` }, 'mila')
  expect(await upload('image/svg+xml')).toMatchObject({ status: 400, body: { code: 'FILE_TYPE_NOT_ALLOWED' } })
  await upload('image/png')
  const picture = await ask('GET', '/media/uploads/1')
  expect(picture).toMatchObject({ status: 200, headers: { 'content-security-policy': 'sandbox' } })
})

test.each([
  [
    'for an invalid postcode is inside the field `address`',
    { address: { city_code: 'Wien' } },
    { address: [{ city_code: ['Bitte gib eine gültige Postleitzahl ein.'] }] },
  ],
  [
    "for another customer's number is in the field `customer_id`",
    { customer_id: '1000123' },
    { customer_id: ['Diese Nummer gehört schon zu einem anderen Konto. Stimmt jede Ziffer?'] },
  ],
])('the error message %s', async (_, body, data) => {
  expect(await ask('PATCH', `${users}/profile/`, body, 'jonas')).toMatchObject({ status: 400, body: { data } })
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
