import { clients, nothingVerified, serverOptionsOf, withUnlinkedInput } from '../clients'
import { expect, type Flow, german, samplePassword, test } from './flowTest'

const person = { first_name: 'Ida', last_name: 'Kern', password: 'kaffee-mit-milch', city: 'Linz' }
const email = 'ida@dorva.example'
const { loginFlow } = german

type Action = (flow: Flow) => Promise<void>

const byPassword: Action = async flow => {
  await flow.input('login_screen_2.password').fill(person.password)
  await flow.next().click()
}
const byMailedCode: Action = async ({ page }) => {
  await page.getByRole('link', { name: loginFlow.emailOtpButtonText }).click()
  await page.getByTestId('auth.input.code').fill('123456')
}
const byTextMessage: Action = async flow => {
  await flow.screen('phone_auth_confirmation').getByRole('textbox').fill('123456')
}
const byNewNumber: Action = async flow => {
  await flow.page.getByTestId('tosModal.checkbox').click()
  await flow.page.getByTestId('tosModal.acceptButton').click()
  await byTextMessage(flow)
}
const noAction: Action = async () => undefined

interface Row {
  client: keyof typeof clients
  identifier?: string
  /** The name of the button on the first screen, if the client has replaced the default button. */
  button?: string
  register?: Action
  signIn?: Action
  /** The fields that a new customer is asked for, in order. */
  asked?: string[]
  consents?: number
  /** The fields that the second login asks for. By then, the street is required. */
  askedLater?: string[]
  /** The answers that are chosen from a list instead of typed, by field. */
  chosen?: Record<string, string>
  /** The name of the customer's account on the development server: "ida" for ida@dorva.example, or their phone number. */
  account?: string
  /** Changes to the customer's profile on the server, before the second login. */
  profile?: object
}

const usual = ['first_name', 'last_name', 'password', 'city']
const consent = (count: number) => Array<string>(count).fill('consent')
const byPhone = {
  identifier: '0660 123 45 67',
  account: '436601234567',
  register: byNewNumber,
  signIn: byTextMessage,
  asked: ['first_name', 'last_name', 'city'],
  // Customers who register by phone accept the terms before they get their code, so no later step asks for consent.
  consents: 0,
}
const rows: Row[] = [
  { client: 'emailOnly' },
  { client: 'phoneOnly', ...byPhone },
  { client: 'unconfirmedNumbers', ...byPhone, profile: { notificationpreferences: nothingVerified } },
  { client: 'onlyGermanNumbers', ...byPhone, identifier: '0151 2345 2221', account: '4915123452221' },
  { client: 'unknownCountries', ...byPhone, identifier: '0043 660 1234567' },
  { client: 'nothingConfigured' },
  { client: 'requiredGender', asked: ['first_name', 'last_name', 'password', 'gender', 'city'], chosen: { gender: 'Divers' } },
  // The registration asks the optional questions on the same step as the name. The second login asks them on a separate step.
  { client: 'questionsAfterLogin', askedLater: ['optional questions', 'street'] },
  { client: 'codeFirst', signIn: byMailedCode },
  { client: 'customFirstScreen', button: 'Zur Anmeldung' },
  { client: 'deadEndFirstScreen' },
  { client: 'fortyFields', asked: [...usual, ...clients.fortyFields.customFields.map(({ key }) => key)] },
  { client: 'threeConsents', consents: 3 },
]

for (const { client, identifier = email, button, register = noAction, signIn = byPassword, ...expected } of rows) {
  const { asked = usual, consents = 1, askedLater = ['street'], chosen, account = 'ida', profile: changed } = expected
  test.describe(clients[client].description, () => {
    test.use({ serverOptions: serverOptionsOf(clients[client]) })

    test('customers can register and sign in', async ({ app, page, flow }) => {
      const { customFields } = clients[client] as { customFields?: object[] }
      if (customFields) await page.route(/custom-fields/, route => route.fulfill({ json: customFields }))
      const identify = async () => {
        await (button ? page.getByRole('button', { name: button }) : page.getByTestId('login_screen_0.button.main')).click()
        await flow.input('login_screen_1.identifier').fill(identifier)
        await flow.next().click()
      }
      await app.open()
      await identify()
      await register(flow)
      expect(await flow.answerSteps(person, chosen)).toEqual([...asked, ...consent(consents)])

      await app.control('PATCH', `users/${account}`, { profile: changed })
      await app.control('PATCH', 'settings', { auth: { attributes: { street: { required: true } }, current_tos_version: 4 } })
      await page.getByRole('tab', { name: 'Abmelden' }).click()
      await identify()
      await signIn(flow)
      expect(await flow.answerSteps()).toEqual([...askedLater, ...consent(consents || 1)])
      const profile = await app.control('PATCH', `users/${account}`, {})
      expect(profile).toMatchObject({ first_name: 'Ida', address: { city: 'Linz', street: 'Kaffee' }, accepted_tos_version: 4 })
    })
  })
}

for (const client of ['customStepsWithoutGender', 'customStepsWithoutButton'] as const) {
  test.describe(clients[client].description, () => {
    test.use({ serverOptions: serverOptionsOf(clients[client]) })

    test('customers can register', async ({ page, app, flow }) => {
      const identify = async () => {
        await page.getByRole('button', { name: 'Zur Anmeldung' }).click()
        await flow.input('login_screen_1.identifier').fill(email)
        await flow.next().click()
      }
      await app.open()
      await identify()
      const asked = await flow.answerSteps(person, { gender: 'Weiblich' })
      expect(asked).toEqual([...usual, ...(client === 'customStepsWithoutGender' ? ['gender'] : [])])

      // The client's registration steps also ask existing customers for missing data. The app adds its own step for the terms.
      await app.control('PATCH', 'users/ida', { profile: { name: '', address: { city: '' } } })
      await app.control('PATCH', 'settings', { auth: { current_tos_version: 4 } })
      await page.getByRole('tab', { name: 'Abmelden' }).click()
      await identify()
      await byPassword(flow)
      expect(await flow.answerSteps(person)).toEqual(['first_name', 'last_name', 'city', 'consent'])
      const profile = await app.control('PATCH', 'users/ida', {})
      expect(profile).toMatchObject({ first_name: 'Ida', address: { city: 'Linz' }, accepted_tos_version: 4 })
    })
  })
}

const extraStep = 'register_screen_further_data'
test.describe(() => {
  const { screens } = clients.customStepsWithoutGender
  const incompleteScreens = { ...screens, register_screen_1: withUnlinkedInput('city', screens.register_screen_1) }
  test.use({ serverOptions: serverOptionsOf({ screens: incompleteScreens }) })

  for (const [title, missing, body, kept] of [
    [
      "the app asks for a required field that the client's registration steps lack",
      'nickname',
      { custom_fields: [{ nickname: ['Pflichtfeld.'] }] },
      { custom_fields: [{ key: 'nickname', value: 'Linz' }] },
    ],
    [
      "the app asks again if the client's registration steps don't save a required answer",
      'city',
      { address: { city: ['Pflichtfeld.'] } },
      { address: { city: 'Linz' } },
    ],
  ] as const) {
    test(title, async ({ page, app, flow }) => {
      // A server may send an empty list of conditions with every question.
      await page.route(/custom-fields/, async route => {
        const response = await route.fetch()
        const fields: object[] = await response.json()
        await route.fulfill({ response, json: fields.map(field => ({ ...field, required_conditions: [] })) })
      })
      await app.open()
      await page.getByRole('button', { name: 'Zur Anmeldung' }).click()
      await flow.input('login_screen_1.identifier').fill(email)
      await flow.next().click()
      await app.control('POST', 'rules', { match: 'POST users/create', status: 400, body, times: 1 })
      for (const names of [
        ['first_name', 'last_name'],
        ['password', 'city'],
      ] as const) {
        for (const name of names) await flow.input(`custom.${name}`).fill(person[name])
        await flow.next().click()
      }
      await expect(flow.screen(extraStep).getByText('Pflichtfeld.')).toBeVisible()
      await flow.input(`${extraStep}.${missing}`).fill('Linz')
      await flow.next().click()
      await expect(flow.app).toBeVisible()
      expect(await app.control('PATCH', 'users/ida', {})).toMatchObject(kept)
    })
  }
})

test.describe(clients.closedRegistration.description, () => {
  test.use({ serverOptions: serverOptionsOf(clients.closedRegistration) })

  test('only existing customers can sign in', async ({ app, flow }) => {
    await app.control('PATCH', 'settings', { auth: { attributes: { birthday: { required: false }, state: { required: true } } } })
    await app.control('PATCH', 'users/mila', { profile: { address: { state: '' } } })
    await app.open()
    await flow.identify(email)
    await flow.answerAlert(german.errorMessages.accountNotFound)
    await flow.input('login_screen_1.identifier').fill('06609999999')
    await flow.next().click()
    await flow.answerAlert(german.errorMessages.accountNotFound)
    await flow.input('login_screen_1.identifier').fill('mila@dorva.example')
    await flow.next().click()
    await flow.input('login_screen_2.password').fill(samplePassword)
    await flow.next().click()
    expect(await flow.answerSteps()).toEqual(['state'])
  })
})

test.describe(clients.threeConsents.description, () => {
  test.use({ serverOptions: serverOptionsOf(clients.threeConsents) })

  test('new customers have to give all of them', async ({ app, page, flow }) => {
    await app.open()
    await flow.identify(email)
    await flow.fill({
      'register_screen_0.first_name': 'Ida',
      'register_screen_0.last_name': 'Kern',
      'register_screen_0.password': person.password,
    })
    await flow.next().click()
    await flow.input('register_screen_1.city').fill('Linz')
    await flow.next().click()
    const boxes = page.getByRole('checkbox').filter({ visible: true })
    await expect(boxes).toHaveCount(3)
    await boxes.first().click()
    await boxes.last().click()
    await flow.next().click()
    await flow.answerAlert(german.errorMessages.tosMissing)
    await boxes.nth(1).click()
    await flow.next().click()
    await expect(flow.app).toBeVisible()
  })
})
