import { expect, type Page, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'
// The browser's storage, as written by the previous release of the app.
import storedBefore from './storedBefore.json' with { type: 'json' }

const logout = entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' })
test.use({ serverOptions: { document: documentWithTabs([themePicker(), logout]) } })

/** Returns the keys of all stored entries that contain a text. */
const entriesWith = (page: Page, text: string) =>
  page.evaluate(wanted => Object.keys(localStorage).filter(key => localStorage.getItem(key)!.includes(wanted)), text)

test("after a logout, the browser's storage contains no customer data except for the email address", async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  const state = 'app-20417:state.tarvik.auth'
  await expect.poll(() => entriesWith(page, 'mila@dorva.example')).toContain(state)
  expect(await entriesWith(page, 'tok-mila')).toEqual(['app-20417:tarvik.auth.session'])

  const restarted = page.waitForEvent('load')
  await page.getByRole('tab', { name: 'Abmelden' }).click()
  await restarted
  await expect.poll(() => entriesWith(page, '')).toContain(state)
  // The email address is kept to prefill the field at the next login.
  expect(await entriesWith(page, 'mila')).toEqual(['USER_DATA'])
})

test.describe('with the home screen', () => {
  test.use({ serverOptions: {} })

  test("if the app can't read its stored state, the customer stays signed in", async ({ app, page }) => {
    await app.signIn('mila')
    await page.addInitScript(() => {
      const customerRelationship = { points: 7, $load: 'text' }
      localStorage.setItem('app-20417:state.tarvik.loyalty', JSON.stringify({ customerRelationship }))
    })
    await app.open()
    await expect(page.getByText('350 Sterne')).toBeVisible()
  })
})

test.describe('after an update of the app', () => {
  const places = entry('Filialen', 'tarvik.locations.PlacesListScreen', {
    settings: { categoryId: 10, favoritesSchemas: 'tarvik.locations.places' },
  })
  const videos = entry('Videos', 'brivola.video.VideosList', {
    settings: { parentCategory: { id: 'videos' }, favoritesSchemas: 'brivola.video.Videos' },
  })
  const homes = {
    'the classic home screen': entry('Club', 'tarvik.loyalty.LoyaltyScreen'),
    "a home screen built from the client's settings": entry('Club', 'tarvik.loyalty.GenericScreen', {
      settings: { configurationKey: 'home' },
    }),
  }
  // Three rewards: one with a running voucher, one whose voucher hasn't been shown yet, and one whose request got no response.
  const [RUNNING, WAITING, SENT] = [101, 113, 114]

  /** Redeems a reward on the server without telling the app, as if the response had been lost. */
  async function redeemOnServer(server: string, bountyId: number) {
    const { ok } = await fetch(`${server}/api/v1/clients/dorva/bounties/redeem/`, {
      method: 'POST',
      headers: { authorization: 'Token tok-mila', 'content-type': 'application/json' },
      body: JSON.stringify({ bounty_id: bountyId }),
    })
    expect(ok).toBe(true)
  }

  /** Restores the stored data, and sets the clock to the time when it was stored. */
  async function restoreBrowser(page: Page) {
    await page.clock.install({ time: storedBefore.time })
    await page.addInitScript(entries => {
      if (localStorage.length) return
      for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text)
    }, storedBefore.entries)
  }

  for (const [name, home] of Object.entries(homes)) {
    test.describe(`with ${name}`, () => {
      test.use({ serverOptions: { document: documentWithTabs([home, places, videos, themePicker()]) } })

      test('customers still have their session, vouchers, favourites, theme and language', async ({ app, page }) => {
        await redeemOnServer(app.server.url, SENT)
        await restoreBrowser(page)
        await app.open()

        const alert = page.getByRole('alertdialog')
        await expect(alert).toContainText('Glass of water')
        await alert.getByRole('button', { name: 'Redeem later' }).click()
        // About 38 of this voucher's 300 seconds have passed.
        await expect(page.getByTestId(`voucher.running.${RUNNING}`)).toContainText(/04:[012]\d/)
        for (const id of [WAITING, SENT]) await expect(page.getByTestId(`voucher.waiting.${id}`)).toBeVisible()

        await page.getByRole('tab', { name: 'Filialen' }).click()
        await expect(page.getByTestId('favorite.24')).toHaveAccessibleName(/remove/i)
        await page.getByRole('tab', { name: 'Videos' }).click()
        await expect(page.getByTestId('favorite.video-2')).toHaveAccessibleName(/remove/i)
        await page.getByRole('tab', { name: 'Design' }).click()
        await expect(page.getByRole('radio', { name: 'Espresso' })).toBeChecked()
      })
    })
  }
})
