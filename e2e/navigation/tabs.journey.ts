import type { Locator } from '@playwright/test'
import { expect, test } from '../app'
import { documentWithTabs, entry, folder, themePicker } from '../clientDocument'

test('the app opens with its tabs, the first one selected', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab')).toHaveText(['Treueclub', 'Social Media', 'Speisekarte', 'Nachrichten', 'Kontakt'])
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Treueclub')
})

test('a tab that the client hides is gone after the next start', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab')).toHaveCount(5)
  await app.control('PATCH', 'settings', { navigation: { hidden_shortcuts: { a588f1c368544ffebb89febd: true } } })
  await page.reload()
  await expect(page.getByRole('tab')).toHaveText(['Treueclub', 'Social Media', 'Speisekarte', 'Nachrichten'])
})

test('a folder opens its pages, and is found again after another tab', async ({ app, page }) => {
  const entries = ['Facebook', 'Instagram'].map(name => page.getByRole('button', { name }))
  const [facebook, instagram] = entries as [Locator, Locator]
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Social Media' }).click()
  await expect(instagram).toBeVisible()
  await facebook.click()
  await expect(instagram).toBeHidden()
  await expect(page.getByTestId('webview').contentFrame().getByRole('heading', { name: 'Dorva Kaffee' })).toBeVisible()
  await page.getByRole('button', { name: 'Zurück' }).click()
  await expect(instagram).toBeVisible()

  await page.getByRole('tab', { name: 'Nachrichten' }).click()
  await expect(facebook).toBeHidden()
  await page.getByRole('tab', { name: 'Social Media' }).click()
  await expect(facebook).toBeVisible()
})

test('the keyboard stays in the tab that shows', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Social Media' }).click()
  const facebook = page.getByRole('button', { name: 'Facebook' })
  await expect(facebook).toBeVisible()
  await page.getByRole('tab', { name: 'Treueclub' }).focus()
  for (let reached = ''; reached !== 'Facebook'; ) {
    await page.keyboard.press('Shift+Tab')
    const [label, isHidden] = await page.evaluate(() => {
      const focused = document.activeElement
      return [focused?.getAttribute('aria-label') ?? '', Boolean(focused?.closest('[aria-hidden=true]'))] as const
    })
    expect(isHidden, label).toBe(false)
    reached = label
  }
})

test.describe('while the app runs', () => {
  const settings = [themePicker('Design')]
  const forGold = entry('Für Gold', 'brivola.i18n.SelectLanguageScreen', {
    settings: { brivolaAuth: { userGroups: [{ id: '12' }] } },
  })
  const tabs = [entry('Passwort', 'tarvik.auth.PasswordResetScreen'), forGold, folder('Einstellungen', settings)]
  test.use({ serverOptions: { document: documentWithTabs(tabs, settings) } })

  test('a tab goes with a status and comes back with it, and nothing is lost in the others', async ({ app, page }) => {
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

test.describe('of a client without any screen', () => {
  test.use({ serverOptions: { document: 'empty-root' } })

  test('the app says that it has nothing to open', async ({ app, page }) => {
    await app.open()
    await expect(page.getByText('Die App weist leider keine Screens auf')).toBeVisible()
  })
})
