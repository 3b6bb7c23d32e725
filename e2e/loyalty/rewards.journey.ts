import { expect, test } from './loyaltyTest'

const rewardsOf = (requests: { method: string; path: string }[]) =>
  requests.filter(({ method, path }) => method === 'POST' && path.includes('/bounties/redeem'))

test('a reward is redeemed once, and the balance is lower', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Melange').click()
  await page.getByRole('button', { name: 'Einlösen' }).dblclick()
  await club.alert.getByRole('button', { name: 'Bestätigen' }).click()
  await expect(club.alert).toContainText('Gratulation')
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await expect(club.points).toHaveText('250 Sterne')
  expect(rewardsOf(await app.requests())).toHaveLength(1)
})

test('a refused redemption does not look like a success and costs nothing', async ({ app, page, club }) => {
  await app.control('POST', 'rules', { match: 'POST clients/*', status: 500, body: { success: true }, times: 1 })
  await app.open()
  await club.reward('Melange').click()
  await page.getByRole('button', { name: 'Einlösen' }).click()
  await club.alert.getByRole('button', { name: 'Bestätigen' }).click()
  await expect(club.alert).not.toContainText('Gratulation')
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await page.goBack()
  await expect(club.points).toHaveText('350 Sterne')
})

test('a reward out of reach is saved for, and let go again', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Frühstück für zwei').click()
  await page.getByRole('button', { name: 'Auf Prämie sparen' }).click()
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByRole('button', { name: 'Nicht mehr darauf sparen' })).toBeVisible()
  await page.goBack()
  await page.reload()
  await club.reward('Frühstück für zwei').click()
  await page.getByRole('button', { name: 'Nicht mehr darauf sparen' }).click()
  await expect(page.getByRole('button', { name: 'Auf Prämie sparen' })).toBeVisible()
})
