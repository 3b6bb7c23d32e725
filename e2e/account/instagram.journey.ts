import { documentWithTabs, entry } from '../clientDocument'
import { expect, german, test } from './accountScreens'

test.use({ serverOptions: { document: documentWithTabs([entry('Instagram', 'tarvik.loyalty.InstagramPostingScreen')]) } })

test('customers can add their Instagram name, change it after an error, and remove it', async ({ app, page, account }) => {
  await app.signIn('mila')
  await app.open()
  const input = page.getByTestId('instagram.input')
  const link = page.getByTestId('instagram.link')
  const name = page.getByTestId('instagram.name')
  await input.fill('mila_b')
  await link.click()
  await expect(name).toHaveText('mila_b')

  await page.getByTestId('instagram.edit').click()
  await input.fill('mila_berger')
  await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 500, body: {}, times: 1 })
  await link.click()
  await account.answerAlert(german.errorMessages.unexpectedError)
  await expect(input).toHaveValue('mila_berger')
  await link.click()
  await expect(name).toHaveText('mila_berger')

  // If the name can't be removed, the customer can still change it.
  await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 500, body: {}, times: 1 })
  await page.getByTestId('instagram.unlink').click()
  await account.answerAlert(german.errorMessages.unexpectedError)
  await page.getByTestId('instagram.edit').click()
  await expect(input).toHaveValue('mila_berger')
  await link.click()

  await page.getByTestId('instagram.unlink').click()
  await expect(input).toHaveValue('')
  expect((await app.control('PATCH', 'users/mila', {})).instagram_username).toBe('')
})
