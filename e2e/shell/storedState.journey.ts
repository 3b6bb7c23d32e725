import { expect, type Page, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'
// The stored data of a browser that ran the previous release, without the copies of the client's settings.
import storedBefore from './storedBefore.json' with { type: 'json' }

const logout = entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' })
test.use({ serverOptions: { document: documentWithTabs([themePicker(), logout]) } })

/** Returns the keys of all stored entries that contain a text. */
const entriesWith = (page: Page, text: string) =>
  page.evaluate(wanted => Object.keys(localStorage).filter(key => localStorage.getItem(key)!.includes(wanted)), text)

test('the stored state never contains the token, and contains no customer data after a logout', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  const state = 'app-20417:state.tarvik.auth'
  await expect.poll(() => entriesWith(page, 'mila@dorva.example')).toContain(state)
  expect(await entriesWith(page, 'tok-mila')).toEqual(['app-20417:tarvik.auth.session'])

  const restarted = page.waitForEvent('load')
  await page.getByRole('tab', { name: 'Abmelden' }).click()
  await restarted
  await expect.poll(() => entriesWith(page, '')).toContain(state)
  // Only the email address is kept, and fills in the field at the next login.
  expect(await entriesWith(page, 'mila')).toEqual(['USER_DATA'])
})

test.describe('with the home', () => {
  test.use({ serverOptions: {} })

  test('a stored state that cannot be read is discarded, and the customer stays signed in', async ({ app, page }) => {
    await app.signIn('mila')
    await page.addInitScript(() => {
      const customerRelationship = { points: 7, $load: 'text' }
      localStorage.setItem('app-20417:state.tarvik.loyalty', JSON.stringify({ customerRelationship }))
    })
    await app.open()
    await expect(page.getByText('350 Sterne')).toBeVisible()
  })
})

test.describe('after an update', () => {
  const places = entry('Filialen', 'tarvik.locations.PlacesListScreen', {
    settings: { categoryId: 10, favoritesSchemas: 'tarvik.locations.places' },
  })
  const videos = entry('Videos', 'brivola.video.VideosList', {
    settings: { parentCategory: { id: 'videos' }, favoritesSchemas: 'brivola.video.Videos' },
  })
  const homes = {
    classic: entry('Club', 'tarvik.loyalty.LoyaltyScreen'),
    configured: entry('Club', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'home' } }),
  }
  // The stored rewards: a running voucher, a voucher that hasn't been shown yet, and a request whose response never arrived.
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

  /** Restores the stored data of a browser, and sets the clock to seven seconds after its voucher's countdown began. */
  async function restoreBrowser(page: Page) {
    await page.clock.install({ time: storedBefore.time })
    await page.addInitScript(entries => {
      if (localStorage.length) return
      for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text)
    }, storedBefore.entries)
  }

  for (const [design, home] of Object.entries(homes)) {
    test.describe(`with the ${design} home`, () => {
      test.use({ serverOptions: { document: documentWithTabs([home, places, videos, themePicker()]) } })

      test('an update keeps the session, vouchers, redemptions in flight, favourites, theme and language', async ({
        app,
        page,
      }) => {
        await redeemOnServer(app.server.url, SENT)
        await restoreBrowser(page)
        await app.open()

        const alert = page.getByRole('alertdialog')
        await expect(alert).toContainText('Glass of water')
        await alert.getByRole('button', { name: 'Redeem later' }).click()
        // By now, this voucher has run for 38 of its 300 seconds.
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
