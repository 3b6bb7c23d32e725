import type { Locator } from '@playwright/test'
import { linkTo } from '../account/accountTest'
import { expect, test } from '../app'
import { documentWithTabs, entry, folder, languages, themePicker } from '../clientDocument'

test('the app starts on its first tab', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab')).toHaveText(['Treueclub', 'Filialen', 'Entdecken', 'Nachrichten', 'Mehr'])
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Treueclub')
})

test('a tab that the client has hidden is gone at the next start of the app', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab')).toHaveCount(5)
  await app.control('PATCH', 'settings', { navigation: { hidden_shortcuts: { more: true } } })
  await page.reload()
  await expect(page.getByRole('tab')).toHaveText(['Treueclub', 'Filialen', 'Entdecken', 'Nachrichten'])
})

test('the back button returns to the list from which a page was opened', async ({ app, page }) => {
  const entries = ['Instagram', 'Über uns'].map(name => page.getByRole('button', { name }))
  const [instagram, about] = entries as [Locator, Locator]
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Mehr' }).click()
  await expect(about).toBeVisible()
  await instagram.click()
  await expect(about).toBeHidden()
  await expect(page.getByTestId('webview').contentFrame().getByRole('heading', { name: 'Dorva Kaffee' })).toBeVisible()
  await page.getByRole('button', { name: 'Zurück' }).click()
  await expect(about).toBeVisible()

  await page.getByRole('tab', { name: 'Nachrichten' }).click()
  await expect(instagram).toBeHidden()
  await page.getByRole('tab', { name: 'Mehr' }).click()
  await expect(instagram).toBeVisible()
})

test('the Tab key never reaches elements on hidden tabs of the app', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Mehr' }).click()
  const licences = page.getByRole('button', { name: 'Lizenzen' })
  await expect(licences).toBeVisible()
  await page.getByRole('tab', { name: 'Treueclub' }).focus()
  for (let reached = ''; reached !== 'Lizenzen'; ) {
    await page.keyboard.press('Shift+Tab')
    const [label, isHidden] = await page.evaluate(() => {
      const focused = document.activeElement
      return [focused?.getAttribute('aria-label') ?? '', Boolean(focused?.closest('[aria-hidden=true]'))] as const
    })
    expect(isHidden, label).toBe(false)
    reached = label
  }
})

test.describe('while the app is running', () => {
  const settings = [themePicker('Design')]
  const forGold = entry('Für Gold', 'brivola.i18n.SelectLanguageScreen', {
    settings: { brivolaAuth: { userGroups: [{ id: '12' }] } },
  })
  const tabs = [entry('Passwort', 'tarvik.auth.PasswordResetScreen'), forGold, folder('Einstellungen', settings)]
  test.use({ serverOptions: { document: documentWithTabs(tabs, settings) } })

  test("a tab for gold customers appears or disappears when the customer's status changes, without resetting the other tabs", async ({
    app,
    page,
  }) => {
    const goldTab = page.getByRole('tab', { name: 'Für Gold' })
    const typed = page.getByRole('textbox')
    await app.signIn('mila')
    await app.open()
    await typed.fill('mila@dorva.example')
    await page.getByRole('tab', { name: 'Einstellungen' }).click()
    await page.getByRole('button', { name: 'Design' }).click()
    await expect(page.getByTestId('screen.themePicker')).toBeVisible()
    for (const group of ['11', '12']) {
      const status = [{ id: 1, name: 'Status', icon: '', definition_app: { brivola_user_group_id: group } }]
      await app.control('PATCH', 'users/mila', { relationship: { status } })
      await app.leaveAndReturn()
      await expect(goldTab).toHaveCount(group === '12' ? 1 : 0)
      await expect(page.getByTestId('screen.themePicker')).toBeVisible()
    }
    await page.getByRole('button', { name: 'Zurück' }).click()
    await expect(page.getByRole('button', { name: 'Design' })).toBeVisible()
    await page.getByRole('tab', { name: 'Passwort' }).click()
    await expect(typed).toHaveValue('mila@dorva.example')
  })
})

test.describe('with a client that has no screens', () => {
  test.use({ serverOptions: { document: 'empty-root' } })

  test('if the client has no screens, the app says that there is nothing to open', async ({ app, page }) => {
    await app.open()
    await expect(page.getByText('Die App weist leider keine Screens auf')).toBeVisible()
  })
})

test.describe('on a slow phone', () => {
  test.use({ serverOptions: { document: documentWithTabs([themePicker(), languages()]) } })

  test('a press on a tab that arrives after a reward has opened closes the reward', async ({ app, page }) => {
    const reward = page.getByTestId('reward.details')
    await app.signIn('mila')
    await app.open(linkTo({ open_type: 'reward_details', reward_id: 101 }))
    await expect(reward).toBeVisible()
    await page.getByTestId('tabBarItem.Sprache').dispatchEvent('click')
    await expect(page.getByRole('tab', { name: 'Sprache', selected: true })).toBeVisible()
    await expect(reward).toBeHidden()
  })
})
