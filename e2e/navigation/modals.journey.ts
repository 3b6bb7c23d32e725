import { expect, test } from '../app'
import { documentWithTabs, entry, folder, languages, themePicker } from '../clientDocument'

const entries = [languages('Sprache'), themePicker('Design')]
const tabs = [entry('Passwort', 'tarvik.auth.PasswordResetScreen'), folder('Einstellungen', entries)]
test.use({ serverOptions: { document: documentWithTabs(tabs, entries) } })

test('closing a modal screen returns to the screen below, even if that one is modal, too', async ({ app, page }) => {
  const close = page.getByRole('button', { name: 'Schließen' })
  const back = page.getByRole('button', { name: 'Zurück' })
  /** Opens a screen with a link, like the links in messages. */
  const follow = (screen: string) => {
    const data = encodeURIComponent(JSON.stringify({ open_type: 'modal_screen', screen }))
    return page.evaluate(link => (globalThis as any).dev.receivedLinks.open(link), `https://dorva.example/?data=${data}`)
  }
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Einstellungen' }).click()
  await expect(page.getByRole('button', { name: 'Design' })).toBeVisible()

  await follow('brivola.i18n.SelectLanguageScreen')
  await expect(page.getByTestId('screen.selectLanguage')).toBeVisible()
  await expect(close).toBeVisible()
  await expect(back).toHaveCount(0)

  // Without this pause, the app would ignore the next link as part of a double tap.
  await page.waitForTimeout(500)
  await follow('brivola.theme.ThemePickerScreen')
  await expect(page.getByTestId('screen.selectLanguage')).toBeHidden()
  await back.click()
  await expect(page.getByTestId('screen.selectLanguage')).toBeVisible()
  await close.click()
  await expect(page.getByRole('button', { name: 'Design' })).toBeVisible()
  await expect(close).toHaveCount(0)
})
