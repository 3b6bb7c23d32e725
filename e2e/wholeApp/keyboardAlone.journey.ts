import type { Page } from '@playwright/test'
import { test as base, expect } from '../app'
import { samplePassword } from '../login/loginTest'
import { openEntry } from './showcase'

type Role = Parameters<Page['getByRole']>[0]

const MOST_STOPS = 80

/** A customer who only uses the Tab key, and finds elements by what a screen reader says. */
class Listener {
  constructor(private readonly page: Page) {}

  /** Finds an element by the role and name that a screen reader announces. Screens below the current one are ignored. */
  hears(role: Role, name: string | RegExp) {
    return this.page.getByRole(role, { name }).filter({ visible: true }).first()
  }

  async goTo(role: Role, name: string | RegExp) {
    await expect(this.hears(role, name)).toBeVisible()
    const reached = this.page.getByRole(role, { name }).and(this.page.locator(':focus'))
    for (let stop = 0; stop < MOST_STOPS; stop++) {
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

  /** Answers an alert. Retries, because alerts ignore presses for a moment, until the customer can have heard the question. */
  async answer(question: string | RegExp, name: string) {
    const alert = this.page.getByRole('alertdialog', { name: question })
    await expect(alert).toBeVisible()
    await expect(async () => {
      if (await alert.count()) await this.press('button', name)
      await expect(alert).toHaveCount(0, { timeout: 300 })
    }).toPass()
  }
}

const test = base.extend<{ listener: Listener; isSignedIn: boolean }>({
  isSignedIn: [true, { option: true }],
  listener: async ({ app, page, isSignedIn }, use) => {
    if (isSignedIn) await app.signIn('mila')
    await app.open()
    await use(new Listener(page))
  },
})

test.describe('signed out', () => {
  test.use({ isSignedIn: false })

  test('customers can sign in using only the keyboard', async ({ listener }) => {
    await expect(listener.hears('heading', 'Dorva')).toBeAttached()
    await listener.press('button', 'Mit E-Mail oder Telefon')
    await listener.type(/E-Mail/, 'mila@dorva.example')
    await listener.press('button', 'Weiter')
    await listener.type(/Passwort/, samplePassword)
    await listener.press('button', 'Weiter')
    await expect(listener.hears('heading', 'Treueclub')).toBeAttached()
  })
})

test('customers can redeem a reward in the shop using only the keyboard', async ({ listener }) => {
  await listener.press('button', /^Melange/)
  await listener.press('button', 'Einlösen')
  await expect(listener.hears('heading', 'Einlösen')).toBeVisible()
  await listener.press('button', 'Einlösen')
  await listener.answer(/einlösen/, 'Bestätigen')
  await expect(listener.hears('dialog', /Melange/)).toBeVisible()
})

test('customers can send a receipt using only the keyboard', async ({ listener, page }) => {
  const chooser = page.waitForEvent('filechooser')
  await listener.press('button', 'Beleg scannen')
  await listener.press('button', /Foto/)
  await listener.press('button', 'Dateien öffnen')
  await (await chooser).setFiles({ name: 'receipt.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(9000, '%PDF-1.4\n') })
  await listener.press('button', 'Absenden')
  await listener.answer(/Danke/, 'Ok')
})

test('customers can choose another favourite place using only the keyboard', async ({ listener }) => {
  await listener.press('tab', 'Filialen')
  await listener.press('button', /^Dorva Alsergrund Süd/i)
  await listener.press('button', /Lieblingsfiliale/)
  await listener.press('tab', 'Treueclub')
  await expect(listener.hears('button', /Dorva Alsergrund Süd/)).toBeVisible()
})

test('customers can read a message using only the keyboard', async ({ listener, page }) => {
  await listener.press('tab', 'Nachrichten')
  await listener.press('button', /./)
  await expect(page.getByRole('heading').filter({ visible: true })).not.toHaveCount(0)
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

  for (const [title, entry, opener] of dialogs) {
    test(`the dialog for ${title} has a name, and keeps the keyboard focus until it is closed`, async ({ listener, page }) => {
      await openEntry(page, entry)
      await listener.press('button', opener)
      const dialog = page.getByRole('dialog')
      await expect(dialog).toHaveAccessibleName(/\S/)
      await expect(dialog.locator(':focus')).toHaveAccessibleName(/\S/)
      await page.keyboard.press('Shift+Tab')
      await expect(dialog.locator(':focus')).toHaveCount(1)
      await page.keyboard.press('Escape')
      await expect(dialog).toHaveCount(0)
      await expect(listener.hears('button', opener)).toBeFocused()
    })
  }
})
