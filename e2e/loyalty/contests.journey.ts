import { linkTo } from '../account/accountTest'
import { documentWithTabs, entry } from '../clientDocument'
import { expect, test } from './loyaltyTest'

const contests = entry('Gewinnspiele', 'tarvik.loyalty.ContestListScreen')
const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen')

test.use({ serverOptions: { document: documentWithTabs([contests, club]) } })

const ticketsOf = (requests: { method: string; path: string }[]) =>
  requests.filter(({ method, path }) => method === 'POST' && path.includes('/participate'))

test('customers pay only once to take part in a contest, even if they press the button twice', async ({ app, page, club }) => {
  await app.open()
  const row = page.getByRole('button', { name: 'Röster für einen Tag' })
  await row.click()
  await page.getByTestId('contest.participate').dblclick()
  await expect(club.alert).toContainText('50 Sterne')
  await club.alert.getByRole('button', { name: 'Jetzt teilnehmen' }).click()
  await expect(club.alert).toContainText('Gratulation')
  await club.alert.getByRole('button', { name: 'Ok' }).click()

  await expect(row).toContainText('Du nimmst teil!')
  await row.click()
  await expect(page.getByTestId('contest.participating')).toHaveText('Du nimmst teil!')
  await expect(page.getByTestId('contest.participate')).toBeHidden()
  await page.getByRole('button', { name: 'Zurück' }).click()
  await page.getByRole('tab', { name: 'Treueclub' }).click()
  await expect(club.points).toHaveText('300 Sterne')
  expect(ticketsOf(await app.requests())).toHaveLength(1)
})

test('a customer takes part in a contest even if the response is lost', async ({ app, page, club }) => {
  await app.open()
  await page.getByRole('button', { name: 'Röster für einen Tag' }).click()
  await app.loseResponse('POST', /participate/)
  await page.getByTestId('contest.participate').click()
  await club.alert.getByRole('button', { name: 'Jetzt teilnehmen' }).click()
  await expect(club.alert).toContainText('Gratulation')
  await club.alert.getByRole('button', { name: 'Ok' }).click()
  await expect(page.getByRole('button', { name: 'Röster für einen Tag' })).toContainText('Du nimmst teil!')
  expect(ticketsOf(await app.requests())).toHaveLength(1)
})

test("if the app can't tell whether customers already take part in a contest, it warns them before they pay again", async ({
  app,
  page,
  club,
}) => {
  await app.open()
  await page.getByRole('button', { name: 'Röster für einen Tag' }).click()
  const participate = async () => {
    await page.getByTestId('contest.participate').click()
    await club.alert.getByRole('button', { name: 'Jetzt teilnehmen' }).click()
  }
  // The server processes the request, but a proxy responds instead, and then the connection breaks.
  const everything = `${app.server.url}/**`
  let isOffline = false
  await page.route(everything, async route => {
    if (route.request().url().includes('/participate/')) {
      await route.fetch()
      isOffline = true
      return route.fulfill({ status: 502 })
    }
    return isOffline ? route.abort() : route.fallback()
  })
  await participate()
  await expect(club.alert).toContainText('Vielleicht nimmst du schon teil')
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await page.getByTestId('contest.participate').click()
  await expect(club.alert).toContainText('Vielleicht nimmst du schon teil')
  await page.unroute(everything)
  await club.alert.getByRole('button', { name: 'Jetzt teilnehmen' }).click()
  await expect(club.alert).toContainText('nimmst bereits')
  await club.alert.getByRole('button').click()
  await expect(page.getByTestId('contest.participating')).toBeVisible()
})

test('a link to a contest that no longer exists shows a message', async ({ app, page }) => {
  const list = '**/bounties-list/'
  await page.route(list, route => route.abort())
  await app.open(linkTo({ open_type: 'sweepstake_details', reward_id: 999 }))
  const retry = page.getByTestId('contest.error').getByRole('button')
  await retry.waitFor()
  const failed = page.waitForEvent('requestfailed', request => request.url().endsWith('/bounties-list/'))
  await retry.click()
  await failed
  await page.unroute(list)
  await retry.click()
  await expect(page.getByTestId('screen.contestDetails')).toContainText('nicht verfügbar')
})
