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

test.describe('of the version before', () => {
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

  /** Word for word as that version writes it, but for the times: customers come back with this. */
  const storedBefore = (now: number) => {
    const melange = { id: 101, name: 'Melange', needed_points: 100, consume_points: true, cr_points: 350, redeem_count: 0 }
    const water = { id: 114, name: 'Glas Wasser', needed_points: 0, consume_points: false, cr_points: 350, redeem_count: 0 }
    return {
      'app-20417:tarvik.auth.session': { access_token: 'tok-mila' },
      'app-20417:state.brivola.theme': { selectedTheme: 'tarvik.vethora.evening' },
      'tarvik.locations.places': [{ id: 24, timestamp: now }],
      'brivola.video.Videos': [{ id: 'video-2', timestamp: now }],
      101: {
        voucherStart: String(Math.round(now / 1000) - 60),
        fetchedBounty: { variations: [], bounty: melange },
        userId: 9001,
      },
      [`redeeming:114:${now - 3000}`]: { time: now - 3000, userId: 9001, bounty: water, chosen: {} },
      selected_locale: 'en',
    }
  }

  for (const [design, home] of Object.entries(homes)) {
    test.describe(`with the ${design} home`, () => {
      test.use({ serverOptions: { document: documentWithTabs([home, places, videos, themePicker()]) } })

      test('all is kept: session, vouchers, redemptions under way, favourites, theme and language', async ({ app, page }) => {
        const headers = { authorization: 'Token tok-mila', 'content-type': 'application/json' }
        const body = JSON.stringify({ bounty_id: 114 })
        const { ok } = await fetch(`${app.server.url}/api/v1/clients/dorva/bounties/redeem/`, { method: 'POST', headers, body })
        expect(ok).toBe(true)
        await page.addInitScript(stored => {
          if (localStorage.length) return
          for (const [key, value] of Object.entries(stored)) {
            localStorage.setItem(key, typeof value === 'string' ? value : JSON.stringify(value))
          }
        }, storedBefore(Date.now()))

        await app.open()
        const alert = page.getByRole('alertdialog')
        await expect(alert).toContainText('Glas Wasser')
        await alert.getByRole('button', { name: 'Redeem later' }).click()
        await expect(page.getByTestId('voucher.running.101')).toContainText(/0[1-3]:\d\d/)
        await expect(page.getByTestId('voucher.waiting.114')).toBeVisible()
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
