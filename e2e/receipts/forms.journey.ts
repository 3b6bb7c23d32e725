import { test as base, expect } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

const tabs = [themePicker(), entry('Feedback', 'tarvik.form-builder.FormScreen', { settings: { form_id: 7 } })]

const test = base.extend({ serverOptions: [{ document: documentWithTabs(tabs) }, { scope: 'test' }] })

/** A picture of a single pixel. */
const photo = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

test('a form keeps its content if sending fails', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Feedback' }).click()
  const [send, text, alert] = [page.getByTestId('button.submit'), page.getByTestId('input.text'), page.getByRole('alertdialog')]
  await expect(page.getByTestId('input.first_name')).toHaveValue('Mila')
  await send.click()
  await expect(alert).toContainText('Es sind nicht alle benötigten Felder ausgefüllt.')
  await alert.getByRole('button').click()

  await text.fill('Der Platz am Fenster!')
  const chooser = page.waitForEvent('filechooser')
  await page.getByTestId('imageInput.add').click()
  await page.getByText('Fotomediathek').click()
  await (await chooser).setFiles({ name: 'cup.png', mimeType: 'image/png', buffer: photo })
  await expect(page.getByTestId('imageInput.remove.0')).toBeVisible()

  await app.control('POST', 'rules', { match: 'POST customer-relationships/*', status: 500 })
  await send.click()
  await expect(alert).toContainText('Unerwarteter Fehler.')
  await alert.getByRole('button').click()
  await expect(text).toHaveValue('Der Platz am Fenster!')
  await expect(page.getByTestId('imageInput.remove.0')).toBeVisible()

  await app.control('DELETE', 'rules')
  await send.click()
  await expect(alert).toContainText('Vielen Dank')
  await alert.getByRole('button').click()
  await expect(page.getByTestId('imageInput.remove.0')).toBeHidden()
  const newest = page.locator('[data-testid^="form.submission."]').first()
  await newest.click()
  await expect(page.getByTestId('screen.formSubmission')).toContainText('Der Platz am Fenster!')
})

test("forms that can't be loaded at startup are loaded when the customer opens one", async ({ app, page }) => {
  await app.signIn('mila')
  await app.control('POST', 'rules', { match: 'GET clients/*', status: 500, times: 40 })
  const failed = page.waitForResponse(/\/forms\//)
  await app.open()
  await failed
  await page.waitForTimeout(500)
  await app.control('DELETE', 'rules')
  await page.getByRole('tab', { name: 'Feedback' }).click()
  await expect(page.getByTestId('input.first_name')).toBeVisible()
})
