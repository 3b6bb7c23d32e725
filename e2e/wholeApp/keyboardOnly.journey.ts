import type { Page } from '@playwright/test'
import { test as base, expect } from '../app'
import { samplePassword } from '../login/loginTest'
import { openEntry } from './showcase'

type Role = Parameters<Page['getByRole']>[0]

const MAX_STOPS = 80

/** A customer who only uses the keyboard and a screen reader. */
class KeyboardUser {
  constructor(private readonly page: Page) {}

  /** Finds an element by the role and name that a screen reader announces. Ignores the screens below the current one. */
  find(role: Role, name: string | RegExp) {
    return this.page.getByRole(role, { name }).filter({ visible: true }).first()
  }

  async goTo(role: Role, name: string | RegExp) {
    await expect(this.find(role, name)).toBeVisible()
    const reached = this.page.getByRole(role, { name }).and(this.page.locator(':focus'))
    for (let stop = 0; stop < MAX_STOPS; stop++) {
      if (await reached.count()) return
      await this.page.keyboard.press('Tab')
    }
    throw new Error(`The Tab key never reaches the ${role} "${name}"`)
  }

  async press(role: Role, name: string | RegExp) {
    await this.goTo(role, name)
    await this.page.keyboard.press('Enter')
  }

  async type(name: string | RegExp, text: string) {
    await this.goTo('textbox', name)
    await this.page.keyboard.type(text)
  }

  /** Answers an alert. Retries, because alerts ignore the first presses, so that customers have time to hear the question. */
  async answer(question: string | RegExp, name: string) {
    const alert = this.page.getByRole('alertdialog', { name: question })
    await expect(alert).toBeVisible()
    await expect(async () => {
      if (await alert.count()) await this.press('button', name)
      await expect(alert).toHaveCount(0, { timeout: 300 })
    }).toPass()
  }
}

const test = base.extend<{ customer: KeyboardUser; isSignedIn: boolean }>({
  isSignedIn: [true, { option: true }],
  customer: async ({ app, page, isSignedIn }, use) => {
    if (isSignedIn) await app.signIn('mila')
    await app.open()
    await use(new KeyboardUser(page))
  },
})

test.describe('signed out', () => {
  test.use({ isSignedIn: false })

  test('customers can sign in using only the keyboard', async ({ customer, page }) => {
    await expect(customer.find('heading', 'Dorva')).toBeAttached()
    await customer.press('button', 'Mit E-Mail oder Telefon')
    await customer.type(/E-Mail/, 'mila@dorva.example')
    await page.keyboard.press('Tab')
    await expect(customer.find('button', 'Weiter')).toBeFocused()
    await customer.press('button', 'Weiter')
    await customer.type(/Passwort/, samplePassword)
    await customer.press('button', 'Weiter')
    await expect(customer.find('heading', 'Treueclub')).toBeAttached()
  })

  test('customers who have forgotten their password can get a code using only the keyboard', async ({ customer }) => {
    await customer.press('button', 'Mit E-Mail oder Telefon')
    await customer.type(/E-Mail/, 'mila@dorva.example')
    await customer.press('button', 'Weiter')
    await customer.press('link', /^Code/)
    await expect(customer.find('textbox', /Code/)).toBeFocused()
  })

  test('after an error, customers are back in the field, and hear what is wrong with it', async ({ customer, page }) => {
    await customer.press('button', 'Mit E-Mail oder Telefon')
    await customer.type(/E-Mail/, 'mila@')
    await customer.press('button', 'Weiter')
    const ok = page.getByRole('alertdialog').getByRole('button')
    await expect(ok).toBeFocused()
    // Waits until the alert accepts presses.
    await ok.click({ trial: true })
    await page.keyboard.press('Enter')
    const field = customer.find('textbox', /E-Mail/)
    await expect(field).toBeFocused()
    await expect(field).toHaveAccessibleDescription(/nicht gültig/)
  })

  test('customers who have not chosen an option are back at the first one', async ({ app, customer, page }) => {
    await app.control('PATCH', 'settings', { auth: { attributes: { gender: { required: true } } } })
    await app.open()
    await customer.press('button', 'Mit E-Mail oder Telefon')
    await customer.type(/E-Mail/, 'neu@dorva.example')
    await customer.press('button', 'Weiter')
    await customer.type(/Vorname/, 'Ida')
    await customer.type(/Nachname/, 'Huber')
    await customer.type(/Passwort/, samplePassword)
    await customer.press('button', 'Weiter')
    await page.getByRole('alertdialog').getByRole('button').click()
    await expect(page.getByRole('radio').first()).toBeFocused()
  })
})

test('customers can redeem a reward in the shop using only the keyboard', async ({ customer }) => {
  await customer.press('button', /^Melange/)
  await customer.press('button', 'Einlösen')
  await expect(customer.find('heading', 'Einlösen')).toBeVisible()
  await customer.press('button', 'Einlösen')
  await customer.answer(/einlösen/, 'Bestätigen')
  await expect(customer.find('dialog', /Melange/)).toBeVisible()
})

test('customers can open the rules of a prize draw using only the keyboard', async ({ customer, page }) => {
  await customer.press('button', 'Gewinnspiele')
  await customer.press('button', /^Kaffeereise/)
  await customer.press('link', /^Teilnahmebedingungen/)
  await expect(page.locator('iframe')).toBeVisible()
})

test('customers can send a receipt using only the keyboard', async ({ customer, page }) => {
  const chooser = page.waitForEvent('filechooser')
  await customer.press('button', 'Beleg scannen')
  await customer.press('button', /Foto/)
  await customer.press('button', 'Dateien öffnen')
  await (await chooser).setFiles({ name: 'receipt.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(9000, '%PDF-1.4\n') })
  await customer.press('button', 'Absenden')
  await customer.answer(/Danke/, 'Ok')
})

test('customers can choose another favourite place using only the keyboard', async ({ customer }) => {
  await customer.press('tab', 'Filialen')
  await customer.press('button', /^Dorva Alsergrund Süd/i)
  await customer.press('button', /Lieblingsfiliale/)
  await customer.press('tab', 'Treueclub')
  await expect(customer.find('button', /Dorva Alsergrund Süd/)).toBeVisible()
})

test('customers can read a message using only the keyboard', async ({ customer, page }) => {
  await customer.press('tab', 'Nachrichten')
  await customer.press('button', /^Deine Melange wartet/)
  await expect(page.getByTestId('message.screen')).toBeVisible()
})

const dialogs: [title: string, entry: string, opener: string | RegExp][] = [
  ['the date of birth', 'Profil neu', /^Geburtstag/],
  ['a field with options', 'Profil neu', /^Deine liebste Größe/],
  ['the profile picture', 'Profil neu', 'Profilbild bearbeiten'],
  ['the category of places', 'Filialen', /^Alle/],
  ["the customer's card", 'Alle Bausteine', /^Kundenkarte/],
]

test.describe('dialogs', () => {
  test.use({ serverOptions: { document: 'showcase' } })

  test('customers can choose from a menu with the arrow keys', async ({ customer, page }) => {
    await openEntry(page, 'Profil neu')
    await customer.press('button', /^Deine liebste Größe/)
    const options = page.getByRole('menuitemradio')
    await expect(options.locator(':scope:focus')).toHaveAttribute('aria-checked', 'true')
    await options.first().focus()
    await page.keyboard.press('ArrowDown')
    await expect(options.nth(1)).toBeFocused()
    await page.keyboard.press('ArrowUp')
    await page.keyboard.press('ArrowUp')
    await expect(options.last()).toBeFocused()
  })

  for (const [title, entry, opener] of dialogs) {
    test(`the dialog for ${title} has a name, and keeps the keyboard focus until it is closed`, async ({ customer, page }) => {
      await openEntry(page, entry)
      await customer.press('button', opener)
      const dialog = page.getByRole('dialog')
      await expect(dialog).toHaveAccessibleName(/\S/)
      await expect(dialog.locator(':focus')).toHaveAccessibleName(/\S/)
      await page.keyboard.press('Shift+Tab')
      await expect(dialog.locator(':focus')).toHaveCount(1)
      await page.keyboard.press('Escape')
      await expect(dialog).toHaveCount(0)
      await expect(customer.find('button', opener)).toBeFocused()
    })
  }
})
