import { openToAll } from '../account/accountTest'
import { classicLogin, expect, test } from '../app'
import { documentWithTabs, entry, folder } from '../clientDocument'

// Texts that customers have typed but not sent are still there when they return to the screen.

const feedback = entry('Feedback', 'tarvik.form-builder.FormScreen', { settings: { form_id: 7 } })
const document = documentWithTabs(
  [
    folder('Mehr', [feedback]),
    entry('Anfragen', 'tarvik.cms.GenericListScreen', { settings: { cmsModelKey: 'tickets' } }),
    entry('Prämien', 'tarvik.loyalty.BountyListScreen'),
  ],
  [feedback],
)
test.use({ serverOptions: { document } })

test('what customers have typed in a form is kept while they visit other tabs', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  const seen = (testID: string) => page.getByTestId(testID).filter({ visible: true })
  const tab = (name: string) => page.getByRole('tab', { name }).click()
  const forms = [
    { field: 'input.text', open: () => page.getByText('Feedback', { exact: true }).click() },
    { field: 'cms.input.subject', open: () => seen('cms.create').click() },
    {
      field: 'address.street',
      async open() {
        await seen('reward.item.105').click()
        await seen('reward.redeem').click()
      },
    },
  ]
  const names = ['Mehr', 'Anfragen', 'Prämien']
  const openAt = async (index: number) => {
    await tab(names[index]!)
    await forms[index]!.open()
    return seen(forms[index]!.field)
  }
  for (const index of forms.keys()) await (await openAt(index)).fill('Ein langer Text')
  for (const index of forms.keys()) await expect(await openAt(index)).toHaveValue('Ein langer Text')

  await openAt(0)
  await seen('button.submit').click()
  await expect(page.getByRole('alertdialog')).toContainText('Vielen Dank')
  await page.getByRole('alertdialog').getByRole('button').click()
  await expect(seen('input.text')).toHaveValue('')
})

test.describe('with the classic registration', () => {
  test.use({ build: classicLogin, serverOptions: { document: openToAll } })

  test('the registration forgets only the password when visitors open another tab of the app', async ({ app, page }) => {
    await app.open()
    const register = async () => {
      await page.getByRole('tab', { name: 'Verlauf' }).click()
      await page.getByTestId('auth.registerButton').filter({ visible: true }).click()
    }
    const field = (name: string) => page.getByTestId(`auth.input.${name}`).filter({ visible: true })
    await register()
    await field('email').fill('ida@dorva.example')
    await field('firstName').fill('Ida')
    await field('password').fill('kaffee-mit-milch')
    await page.getByRole('tab', { name: 'Sprache' }).click()
    await register()
    await expect(field('email')).toHaveValue('ida@dorva.example')
    await expect(field('firstName')).toHaveValue('Ida')
    await expect(field('password')).toHaveValue('')
  })
})

test.describe("with registration steps from the client's settings", () => {
  test.use({ serverOptions: { document: openToAll } })

  test('the registration forgets only the password when visitors open another tab of the app', async ({ app, page }) => {
    await app.open()
    const field = (name: string) => page.getByTestId(name).filter({ visible: true })
    const start = async () => {
      await page.getByRole('tab', { name: 'Verlauf' }).click()
      await field('login_screen_0.button.main').click()
    }
    const next = () => page.getByRole('button', { name: 'Weiter', exact: true }).filter({ visible: true }).click()
    await start()
    await field('login_screen_1.input.identifier').fill('ida@dorva.example')
    await next()
    await field('register_screen_0.input.first_name').fill('Ida')
    await field('register_screen_0.input.password').fill('kaffee-mit-milch')
    for (const before of ['login_screen_1.input.identifier', 'login_screen_0.button.main']) {
      await field('button.header.back').click()
      await expect(field(before)).toBeVisible()
    }
    await page.getByRole('tab', { name: 'Sprache' }).click()
    await start()
    await expect(field('login_screen_1.input.identifier')).toHaveValue('ida@dorva.example')
    await next()
    await expect(field('register_screen_0.input.first_name')).toHaveValue('Ida')
    await expect(field('register_screen_0.input.password')).toHaveValue('')
  })
})
