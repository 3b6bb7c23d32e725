import { cardLogin, noCardLogin } from './cardLogin'

/** Explains what each sample account is for. */
export const purposes: Record<string, string> = {
  mila: 'Everything: 350 stars, status Gold, a complete profile',
  jonas: '40 stars, no status, may redeem an invitation',
  greta: 'Manager: sees the dashboard button',
  oskar: 'E-mail address not verified yet',
  lena: 'City and birthday missing',
  paul: 'Has accepted older terms only',
  frida: 'Blocked: several devices',
  emil: 'May merge an older account: customer number 4711',
  nora: 'No password: signs in with a mailed code',
  hugo: 'English, lives in Germany',
  theo: 'Phone number only: +43 660 1000001',
}

export const couponCodes: [code: string, result: string][] = [
  ['STERN5', '5 stars, once'],
  ['SHOP10', '10 points at Dorva Mitte'],
  ['STAMP1', 'One stamp (also STAMP2, STAMP3)'],
  ['INFO', 'A message, no points'],
  ['ZERO', 'Success without points'],
  ['WAIT', 'Too early'],
  ['PAUSED', 'Not active'],
  ['EXPIRED', 'No longer valid'],
  ['BLOCKED', 'Customer blocked'],
  ['BACKEND1', 'Till not reachable (also 2 to 4)'],
  ['MESSAGE', 'Refused with its own text'],
  ['HTML', 'A broken answer'],
]

export const receiptCodes: [text: string, result: string][] = [
  ['_R1-AT0_DORVA-1_1001_2026-01-15T10:12:13_0,00_0,00_12,50_0,00_0,00_dHVy_C1_cHJl_c2ln', 'Receipt of € 12.50, Dorva Mitte'],
  [
    'V0;DORVA-2;Kassenbeleg-V1;Beleg^12.50_0.00_0.00_0.00_0.00^12.50:Bar;18;112;t1;t2;alg;time;sig;key',
    'German receipt, Dorva Ring',
  ],
  ['_R1-AT0_DORVA-PHOTO_1002_2026-01-15T10:12:13_0,00_0,00_8,90_0,00_0,00_dHVy_C1_cHJl_c2ln', 'Asks for a photo'],
  ['_R1-AT0_DORVA-RKSV-EXPIRED_1003_2026-01-15T10:12:13_0,00_0,00_8,90_0,00_0,00_dHVy_C1_cHJl_c2ln', 'Too old'],
]

const link = 'https://dorva.example/new app'
const movedAway = { enabled: true, default_link: { android: link, ios: link } }

export const threeCountries = {
  enabled: true,
  allowed_country_codes: ['AT', 'DE', 'CH'],
  countries_config: { AT: { locales: ['de', 'en'] }, DE: { locales: ['de', 'en'] }, CH: { locales: ['de', 'en'] } },
}

export const slides = [
  {
    key: 'collect',
    title: { de: 'Sterne sammeln', en: 'Collect Stars' },
    text: {
      de: 'Jeder Kaffee bringt dich deiner nächsten Prämie näher.',
      en: 'Each coffee brings you closer to your next reward.',
    },
    image: '/media/slide-collect.png',
  },
  {
    key: 'redeem',
    title: { de: 'Prämien einlösen', en: 'Redeem rewards' },
    text: { de: 'Such dir eine aus und zeig sie an der Kassa.', en: 'Choose one and show it at the till.' },
    image: '/media/slide-redeem.png',
  },
  {
    key: 'friends',
    title: { de: 'Freunde einladen', en: 'Invite friends' },
    text: { de: 'Sterne für euch beide, sobald dein Freund dabei ist.', en: 'You both get Stars as soon as they are in.' },
    image: '/media/slide-friends.png',
  },
]

const step = (title: string, attributes: object[], more = {}) => ({ groups: [{ title, attributes, ...more }] })
const fieldsOf = (...keys: string[]) => keys.map(key => ({ key }))

/**
 * A registration in several steps. The account is created once the customer has entered an email address and a password, and
 * accepted the terms. The other questions come after that.
 */
export const groupedRegistration = {
  auth: {
    register_screen_name: 'GroupedRegisterScreen',
    signup_steps: [
      step('Dein Zugang', fieldsOf('email', 'password'), { description: 'Damit meldest du dich künftig an.' }),
      step('Über dich', fieldsOf('name', 'gender', 'birthday')),
      step('Wo wohnst du?', fieldsOf('street', 'street_number', 'city_code', 'city'), { componentKey: 'address' }),
      step('Fast geschafft', fieldsOf('terms_and_privacy')),
    ],
  },
  navigation: {
    screens: {
      groupedRegisterScreen: {
        components: [
          {
            key: 'address',
            props: {
              children: [
                { layout: 'row', components: [{ props: { key: 'street' } }, { props: { key: 'street_number', label: 'Nr.' } }] },
                { layout: 'row', components: [{ props: { key: 'city_code' } }, { props: { key: 'city' } }] },
              ],
            },
          },
        ],
      },
    },
  },
}

type Switch = [label: string, method: string, path: string, body?: object]

export const switches: Record<string, Switch[]> = {
  'Screens and login, from the next start of the app on': [
    ['Configured', 'PUT', 'configuration/embedded', { document: 'standard' }],
    ['Classic', 'PUT', 'configuration/embedded', { document: 'classic' }],
  ],
  Network: [
    ['Slow: 2 seconds', 'POST', 'rules', { match: 'GET *', delay: 2000 }],
    ['Server fails', 'POST', 'rules', { match: 'GET clients/*', status: 500 }],
    ['Sessions expire', 'POST', 'rules', { match: 'GET users/*', status: 401, body: { detail: 'Invalid token.' } }],
    ['Back to normal', 'DELETE', 'rules'],
  ],
  Gates: [
    [
      'Maintenance on',
      'PATCH',
      'settings',
      { application: { maintenance_mode: { enabled: true, blacklist: { android: [], ios: [] } } } },
    ],
    ['Maintenance off', 'PATCH', 'settings', { application: { maintenance_mode: null } }],
    [
      'Older than required',
      'PATCH',
      'settings',
      {
        application: {
          required_version: { enabled: true, android: 99999, ios: 99999 },
          playstore_url: 'https://dorva.example/app',
          appstore_url: 'https://dorva.example/app',
        },
      },
    ],
    ['Moved to a new app', 'PATCH', 'settings', { application: { migration_screen_config: movedAway } }],
    ['Choose a country', 'PATCH', 'settings', { auth: { setup_screen: threeCountries } }],
    ['Onboarding slides', 'PATCH', 'settings', { application: { onboarding_slides: slides } }],
    [
      'All of these off',
      'PATCH',
      'settings',
      {
        application: { required_version: null, migration_screen_config: null, onboarding_slides: null },
        auth: { setup_screen: null },
      },
    ],
    ['Registration in steps', 'PATCH', 'settings', groupedRegistration],
    ['Registration on one page', 'PATCH', 'settings', { auth: { register_screen_name: null, signup_steps: null } }],
    ['Status notice on', 'PUT', 'status', { enabled: true }],
    ['Status notice off', 'PUT', 'status', { enabled: false }],
  ],
  'Classic login (first choose "Classic" above)': [
    ['With the customer card', 'PATCH', 'settings', cardLogin],
    ['Invitation to the card', 'PATCH', 'settings', { auth: { login_screen_name: 'CardLoginScreen' } }],
    ['Usual login', 'PATCH', 'settings', noCardLogin],
  ],
  'Push to every device': [
    ['In the open app', 'POST', 'push', push('foreground')],
    ['Tapped', 'POST', 'push', push('tap')],
    ['Starts the app', 'POST', 'push', push('initial')],
  ],
}

function push(how: string) {
  const notification = { title: 'Heute doppelte Sterne', body: 'Bis 18 Uhr zählt jeder Kaffee zweimal.' }
  return { how, inbox: true, message: { notification, data: { open_type: 'reward_details', reward_id: '101' } } }
}
