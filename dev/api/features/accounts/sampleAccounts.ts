import type { Account, Profile, Relationship } from './types'

export const samplePassword = 'sternenkaffee'

export const goldStatus = {
  id: 12,
  name: 'Gold',
  icon: '/media/status-gold.png',
  definition_app: { brivola_user_group_id: '12', show_in_accout_details: true },
}

const wien = { street: 'Neubaugasse', street_number: '12', city: 'Wien', city_code: '1070', state: 'Wien', country: 'AT' }

let lastId = 9000

/** Creates a verified account that has accepted the current terms. */
export function createAccount(
  name: string,
  profile: Partial<Profile> = {},
  relationship: Partial<Relationship> = {},
  rest: Partial<Account> = {},
): Account {
  const id = ++lastId
  const firstName = profile.first_name ?? ''
  const lastName = profile.last_name ?? ''
  return {
    name,
    password: samplePassword,
    is_manager: false,
    start_message: null,
    accepted_countries: ['AT'],
    ...rest,
    profile: {
      id,
      email: '',
      first_name: firstName,
      last_name: lastName,
      name: `${firstName} ${lastName}`.trim(),
      gender: '',
      birthday: null,
      phone_number: '',
      customer_id: String(1_000_000 + id),
      locale: 'de',
      date_joined: new Date().toISOString(),
      address: { street: '', street_number: '', city: '', city_code: '', state: '', country: '' },
      custom_fields: [],
      photos: [],
      accepted_tos_version: 2,
      is_mergeable: false,
      is_device_user: false,
      fraud_status: '',
      // Off by default: customers must subscribe to the newsletter themselves.
      notificationpreferences: { is_email_verified: true, is_phone_number_verified: false, is_email_enabled: false },
      has_password: true,
      allow_set_password: false,
      can_edit_email: true,
      instagram_username: '',
      is_logged_in_with_google: false,
      is_logged_in_with_facebook: false,
      is_logged_in_with_apple_id: false,
      awarded_points: { attribute_points: {} },
      ...profile,
    },
    relationship: {
      id: id + 100_000,
      points: 0,
      invite_code: `${name.slice(0, 6).toUpperCase()}${id % 100}`,
      can_redeem_invite_code: false,
      status: [],
      ...relationship,
    },
  }
}

const subscribed = { is_email_verified: true, is_phone_number_verified: true, is_email_enabled: true }

function sample(name: string, profile: Partial<Profile>, relationship?: Partial<Relationship>, rest?: Partial<Account>): Account {
  const email = `${name}@dorva.example`
  return createAccount(
    name,
    { email, address: wien, birthday: '1992-03-08', date_joined: '@-400d', notificationpreferences: subscribed, ...profile },
    relationship,
    rest,
  )
}

export const sampleAccounts: Account[] = [
  sample(
    'mila',
    {
      first_name: 'Mila',
      last_name: 'Berger',
      gender: 'female',
      birthday: '1990-05-17',
      phone_number: '+436601000000',
      customer_id: '1000123',
      custom_fields: [
        { key: 'newsletter', value: true },
        { key: 'size', value: 'large' },
        { key: 'nickname', value: 'Mila' },
        { key: 'fav-location', value: 1 },
      ],
      photos: [{ photo_url: '/media/mila.png' }],
      awarded_points: { attribute_points: { birthday: true } },
    },
    { points: 350, invite_code: 'MILA77', status: [goldStatus] },
  ),
  sample('jonas', { first_name: 'Jonas', last_name: 'Huber', gender: 'male' }, { points: 40, can_redeem_invite_code: true }),
  sample('greta', { first_name: 'Greta', last_name: 'Leitner', gender: 'female' }, { points: 120 }, { is_manager: true }),
  sample('oskar', {
    first_name: 'Oskar',
    last_name: 'Wolf',
    notificationpreferences: { is_email_verified: false, is_phone_number_verified: false, is_email_enabled: true },
  }),
  sample('lena', { first_name: 'Lena', last_name: 'Moser', birthday: null, address: { ...wien, city: '' } }),
  sample('paul', { first_name: 'Paul', last_name: 'Steiner', accepted_tos_version: 1 }, { points: 75 }),
  sample('frida', { first_name: 'Frida', last_name: 'Maier', fraud_status: 'multiple_devices_used' }),
  sample(
    'emil',
    { first_name: 'Emil', last_name: 'Gruber', is_mergeable: true },
    { points: 10 },
    { mergeable_customer_id: '4711' },
  ),
  sample('nora', { first_name: 'Nora', last_name: 'Fuchs', has_password: false, allow_set_password: true }, { points: 25 }),
  sample('hugo', {
    first_name: 'Hugo',
    last_name: 'Schmidt',
    locale: 'en',
    address: { street: 'Torstraße', street_number: '4', city: 'Berlin', city_code: '10119', state: 'Berlin', country: 'DE' },
  }),
  sample('theo', { first_name: 'Theo', last_name: 'Bauer', email: '', phone_number: '+436601000001', has_password: false }),
]

/** Sign-ups with these addresses are rejected as fraud. */
export const blockedIdentifiers = ['zweit@dorva.example']

/** Plastic cards from the client's own customer system. */
export const customerCards: { number: string; account?: string; refusal?: string }[] = [
  { number: '77001122', account: 'mila' },
  // For testing the registration: this card only works after somebody has registered as ida@dorva.example.
  { number: '77009999', account: 'ida' },
  { number: '77000000', refusal: 'CARD_BLOCKED' },
]
