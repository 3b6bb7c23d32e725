import { join } from 'node:path'
import type { Page } from '../app'
import { expect, test, texts } from './accountTest'

const photo = join(__dirname, '../../dev/api/media/mug.jpg')

async function choosePhoto(page: Page) {
  await page.getByTestId('profileImage').click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByText(texts.imagePicker.chooseFromLibraryButtonTitle).click()
  await (await chooser).setFiles(photo)
}

// The account's own screens are still to come: the page of all components has the same picture.
test('a customer changes his photo; a refusal is told and leaves the former one', async ({ app, page, account }) => {
  // The page draws every component there is.
  test.slow()
  const shown = () => page.getByTestId('profileImage').locator('img').first().getAttribute('src')
  await app.signIn('mila')
  await app.open('/?components')
  await expect.poll(shown, { timeout: 40_000 }).toContain('mila.png')

  await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 500, body: {}, times: 1 })
  await choosePhoto(page)
  await account.answerAlert(texts.errorMessages.unexpectedError)
  await expect.poll(shown).toContain('mila.png')

  await choosePhoto(page)
  await expect.poll(shown).toContain('/uploads/')
  const changed = await shown()
  await page.reload()
  await expect.poll(shown).toBe(changed)
})
