import type { Locator } from '@playwright/test'
import { appUrl, classicLogin, expect, type Page, test } from '../app'
import { documentWithTabs, folder, languages, themePicker } from '../clientDocument'
import { openEntry } from '../wholeApp/showcase'

const shown = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true }).last()
const entries = [themePicker('Design')]
const tabs = [folder('Einstellungen', entries), languages('Sprache')]

test.describe('with tabs', () => {
  test.use({ serverOptions: { document: documentWithTabs(tabs, entries) } })

  test("the browser's back button goes back screen by screen, and asks before it leaves the app", async ({ app, page }) => {
    const design = page.getByRole('button', { name: 'Design' })
    const question = page.getByText('Den Zurück-Button doppelt klicken')
    await app.signIn('mila')
    await app.open()
    await page.getByRole('tab', { name: 'Sprache' }).click()
    await page.getByRole('tab', { name: 'Einstellungen' }).click()
    await design.click()
    await expect(page.getByTestId('screen.themePicker')).toBeVisible()

    await page.goBack()
    await expect(design).toBeVisible()
    await page.goBack()
    await expect(question).toBeVisible()
    await expect(design).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL('about:blank')
  })

  test("after an update of the app, the browser's back button still works in a browser tab that was already open", async ({
    app,
    page,
  }) => {
    // Left by an earlier version of the app. Browsers keep it when a tab reloads.
    await page.addInitScript(() => history.replaceState({ backButton: 'front' }, ''))
    await app.signIn('mila')
    await app.open()
    const design = page.getByRole('button', { name: 'Design' })
    await page.getByRole('tab', { name: 'Sprache' }).click()
    await expect(design).toBeHidden()
    await page.goBack()
    await expect(design).toBeVisible()
  })
})

test.describe('without a menu', () => {
  test.use({ serverOptions: { document: 'no-menu' } })

  test("the browser's back button returns from a screen to the list that it was opened from", async ({ app, page }) => {
    const entry = page.getByRole('button', { name: 'Verlauf' })
    await app.signIn('mila')
    await app.open()
    await entry.click()
    await expect(entry).toBeHidden()
    await page.goBack()
    await expect(entry).toBeVisible()
  })
})

/** Dialogs and other layers that cover a screen. `open` returns an element of the layer, and one of the screen below. */
const layers: Record<
  string,
  { customer?: string; build?: Record<string, unknown>; open(page: Page): Promise<[top: Locator, below: Locator]> }
> = {
  'the confirmation before points are spent': {
    async open(page) {
      await openEntry(page, 'Prämien')
      await shown(page, 'reward.item.101').click()
      await shown(page, 'reward.redeem').click()
      await shown(page, 'loyalty.reward.redeemfinal').click()
      return [page.getByRole('alertdialog'), shown(page, 'loyalty.reward.redeemfinal')]
    },
  },
  'the terms': {
    customer: '',
    build: classicLogin,
    async open(page) {
      const google = page.getByText('Google')
      await google.click()
      return [page.getByTestId('tosModal.acceptButton'), google]
    },
  },
  'a date picker': {
    async open(page) {
      await openEntry(page, 'Profil klassisch')
      const birthday = shown(page, 'input.birthday')
      await birthday.click()
      return [page.getByTestId('datePicker.confirm'), birthday]
    },
  },
  'the filter': {
    async open(page) {
      await openEntry(page, 'Liste')
      const button = shown(page, 'genericList.filter')
      await button.click()
      return [page.getByRole('dialog', { name: 'Filter' }), button]
    },
  },
  "the customer's card": {
    async open(page) {
      await openEntry(page, 'Treueclub')
      const button = shown(page, 'button.loyaltyCard')
      await button.click()
      return [page.getByRole('dialog').getByTestId('customerCard'), button]
    },
  },
  'an enlarged receipt': {
    async open(page) {
      await openEntry(page, 'Belegarchiv')
      const receipt = page.getByRole('button', { name: 'Beleg vergrößern' }).first()
      await receipt.click()
      return [page.locator('[aria-modal=true]'), receipt]
    },
  },
}

for (const [name, { customer = 'mila', build = {}, open }] of Object.entries(layers)) {
  test.describe('with a dialog on top of a screen', () => {
    test.use({ build, serverOptions: { document: 'showcase' } })

    test(`the browser's back button closes ${name}`, async ({ app, page }) => {
      if (customer) await app.signIn(customer)
      await app.open()
      const [top, below] = await open(page)
      await expect(top).toBeVisible()
      await page.goBack()
      await expect(top).toBeHidden()
      await expect(below).toBeVisible()
    })
  })
}

// Safari's back button skips entries that a page has added by itself, and would always leave the app.
test('the app only adds an entry to the history when the customer presses something', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  const tab = page.getByRole('tab').last()
  await expect(tab).toBeVisible()
  const countEntries = () => page.evaluate(() => history.length)
  const atStart = await countEntries()
  // Begins the browser's own shortcut for "back".
  await page.keyboard.press('Alt')
  expect(await countEntries()).toBe(atStart)
  await tab.click()
  expect(await countEntries()).toBe(atStart + 1)
})

test("the page's address and the browser's history never contain the customer's data or token", async ({ app, page }) => {
  await app.signIn('greta')
  await app.open()
  await page.getByTestId('fab').click()
  await page.getByRole('button', { name: 'Neue Prämie' }).click()
  await expect(page.getByRole('button', { name: 'Neue Prämie' })).toHaveCount(0)
  await expect(page).toHaveURL(`${appUrl}/`)
  const remembered = await page.evaluate(() => JSON.stringify([history.state, document.title]))
  expect(remembered).not.toMatch(/tok-|token|greta/i)
})
