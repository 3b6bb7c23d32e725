import type { Locator } from '@playwright/test'
import client from '../../clients/dorva/client.json' with { type: 'json' }
import { expect, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

// Customers fill in forms that the client has created.

const question = 'Was hat dir bei deinem letzten Besuch in unserem Café am besten gefallen?'
const fields = [
  { key: 'birthday', name: 'Geburtstag', type: 'date', value_type: 'user', value_key: 'birthday' },
  { key: 'mail', name: 'E-Mail', type: 'email', required: true },
  { key: 'best', name: question, type: 'text', required: true },
  { key: 'stars', name: 'Wie viele Sterne gibst du uns?', type: 'rating', required: true },
]
const form = { id: 7, title: 'Wie war’s?', form_definition: { sections: [{ name: 'Dein Besuch', fields }] } }

test.use({
  serverOptions: {
    document: documentWithTabs([
      themePicker(),
      entry('Feedback', 'tarvik.form-builder.FormScreen', { settings: { form_id: 7 } }),
    ]),
  },
})

/** Expects the text to be visible, and not cut off. */
async function expectWhole(text: Locator) {
  await expect(text).toBeVisible()
  const cut = await text.evaluate(({ scrollWidth, clientWidth, scrollHeight, clientHeight }) => [
    scrollWidth > clientWidth + 1,
    scrollHeight > clientHeight + 1,
  ])
  expect(cut).toEqual([false, false])
}

test.beforeEach(async ({ app }) => {
  await app.signIn('mila')
  await app.control('POST', 'rules', { match: `GET clients/${client.build.clientId}/forms`, status: 200, body: [form] })
  await app.control('POST', 'rules', { match: 'POST customer-relationships/*', status: 201, body: {} })
})

test("a form is prefilled with the customer's data, and marks missing answers", async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Feedback' }).click()
  await expect(page.getByTestId('date.birthday')).toContainText('17.05.1990')
  const [send, alert] = [page.getByTestId('button.submit'), page.getByRole('alertdialog')]
  await page.getByTestId('input.mail').fill('Max.Mustermann@Gmail.com')
  await send.click()
  await expect(alert).toContainText('Es sind nicht alle benötigten Felder ausgefüllt.')
  await alert.getByRole('button').click()
  await expect(page.getByText('Bitte ausfüllen')).toHaveCount(1)
  await page.getByTestId('input.best').fill('Der Platz am Fenster')
  await expect(page.getByText('Bitte ausfüllen')).toBeHidden()
  await send.click()
  await expect(alert).toContainText('Vielen Dank')
})

test('a long question in a form is always shown in full', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Feedback' }).click()
  for (const width of [375, 320]) {
    await page.setViewportSize({ width, height: 812 })
    for (const answer of ['', 'Der Platz am Fenster']) {
      await page.getByTestId('input.best').fill(answer)
      await expectWhole(page.getByText(`${question}*`))
    }
  }
})

test('if the session has expired, customers can copy what they have typed in a form before they sign in again', async ({
  app,
  page,
}) => {
  await app.open()
  await page.getByRole('tab', { name: 'Feedback' }).click()
  await page.getByTestId('input.mail').fill('mila@dorva.example')
  await page.getByTestId('input.best').fill('Der Platz am Fenster')
  await app.control('POST', 'rules', { match: 'GET users/validate-session', status: 200, body: { valid: false } })
  await app.control('POST', 'rules', { match: 'POST customer-relationships/*', status: 401, body: { detail: 'Invalid token.' } })
  const alert = page.getByRole('alertdialog')
  for (const answer of ['Zum Text', 'Anmelden']) {
    await page.getByTestId('button.submit').click()
    await expect(alert).toContainText('Sitzung abgelaufen')
    await expect(alert).toContainText('Kopiere es vorher')
    await alert.getByRole('button', { name: answer }).click()
    await expect(alert).toHaveCount(0)
    if (answer === 'Zum Text') await expect(page.getByTestId('input.best')).toHaveValue('Der Platz am Fenster')
  }
  await expect(page.getByTestId('login_screen_0.button.main')).toBeVisible()
})
