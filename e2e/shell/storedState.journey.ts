import { expect, type Page, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

const logout = entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' })
test.use({ serverOptions: { document: documentWithTabs([themePicker(), logout]) } })

/** The stored entries that hold a text. */
const entriesWith = (page: Page, text: string) =>
  page.evaluate(wanted => Object.keys(localStorage).filter(key => localStorage.getItem(key)!.includes(wanted)), text)

test('the stored state never holds the token, and nothing of the customer once he has logged out', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  const state = 'app-20417:state.tarvik.auth'
  await expect.poll(() => entriesWith(page, 'mila@dorva.example')).toContain(state)
  expect(await entriesWith(page, 'tok-mila')).toEqual(['app-20417:tarvik.auth.session'])

  const restarted = page.waitForEvent('load')
  await page.getByRole('tab', { name: 'Abmelden' }).click()
  await restarted
  await expect.poll(() => entriesWith(page, '')).toContain(state)
  // The next login fills in the address.
  expect(await entriesWith(page, 'mila')).toEqual(['USER_DATA'])
})

test.describe('with the club', () => {
  test.use({ serverOptions: {} })

  test('what is stored and can not be read goes, and the customer stays signed in', async ({ app, page }) => {
    await app.signIn('mila')
    await page.addInitScript(() => {
      const customerRelationship = { points: 7, $load: 'text' }
      localStorage.setItem('app-20417:state.tarvik.loyalty', JSON.stringify({ customerRelationship }))
    })
    await app.open()
    await expect(page.getByText('350 Sterne')).toBeVisible()
  })
})
