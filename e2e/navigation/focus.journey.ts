import { expect, test } from '../app'
import { documentWithTabs, entry, folder, themePicker } from '../clientDocument'

const entries = [themePicker('Design')]
const tabs = [folder('Einstellungen', entries), entry('Passwort', 'tarvik.auth.PasswordResetScreen')]
test.use({ serverOptions: { document: documentWithTabs(tabs, entries) } })

test('a new screen gets the keyboard focus, and going back returns the focus to the button that opened the screen', async ({
  app,
  page,
}) => {
  const design = page.getByRole('button', { name: 'Design' })
  const screen = page.getByTestId('screen.themePicker')
  const isFocusAround = () =>
    screen.evaluate(element => document.activeElement !== document.body && document.activeElement!.contains(element))
  await app.signIn('mila')
  await app.open()
  await design.focus()
  await page.keyboard.press('Enter')
  await expect(screen).toBeVisible()
  await expect.poll(isFocusAround).toBe(true)
  await page.keyboard.press('Tab')
  await expect(page.getByRole('button', { name: 'Zurück' })).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(design).toBeFocused()
})
