import { join } from 'node:path'
import { expect, test } from './accountScreens'
import { texts } from './accountTest'

const photo = join(__dirname, '../../dev/api/media/mug.jpg')

test('customers can upload a profile picture, and retry if this fails', async ({ app, page, account }) => {
  const picture = page.getByTestId('account.photo')
  const shown = () => picture.locator('img').first().getAttribute('src')
  async function choosePhoto() {
    await picture.click()
    const chooser = page.waitForEvent('filechooser')
    await page.getByText(texts.imagePicker.chooseFromLibraryButtonTitle).click()
    await (await chooser).setFiles(photo)
  }
  await app.signIn('jonas')
  await app.open()
  await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 500, body: {}, times: 1 })
  await choosePhoto()
  await account.answerAlert(texts.errorMessages.unexpectedError)
  await expect.poll(shown).not.toContain('/uploads/')

  await choosePhoto()
  await expect.poll(shown).toContain('/uploads/')
  const changed = await shown()
  await page.reload()
  await expect.poll(shown).toBe(changed)
})
