import { documentWithTabs, entry } from '../clientDocument'
import { clubDocument, clubTab, expect, test } from './loyaltyTest'

const document = documentWithTabs([clubTab, entry('Prämien', 'tarvik.loyalty.BountyListScreen')])
test.use({ serverOptions: { document } })

test("customers who redeem a reward by post enter their address and fill in the reward's form, and then return to the list", async ({
  app,
  page,
  club,
}) => {
  await app.open()
  await page.getByRole('tab', { name: 'Prämien' }).click()
  const list = page.getByTestId('screen.bountyList')
  await list.getByTestId('reward.item.105').click()
  await page.getByTestId('reward.redeem').click()
  const redeem = page.getByTestId('shipping.redeem')
  await expect(page.getByTestId('address.street')).toHaveValue('Neubaugasse 12')
  await page.getByTestId('address.city_code').fill('')
  await expect(redeem).toBeDisabled()
  await page.getByTestId('address.city_code').fill('4810')
  await redeem.click()
  const confirm = page.getByTestId('rewardForm.confirm')
  await expect(confirm).toBeDisabled()
  await page.getByTestId('screen.rewardForm').getByRole('textbox').fill('Mila & Söhne')
  await confirm.dblclick()
  await expect(club.alert).toContainText('Gratulation')
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await expect(list).toBeVisible()
  await page.getByRole('tab', { name: 'Treueclub' }).click()
  await expect(club.points).toHaveText('200 Sterne')
  const sent = (await app.requests()).filter(({ path }) => path.includes('/bounties/redeem'))
  expect(sent).toHaveLength(1)
  expect(sent[0]!.headers['content-type']).toMatch(/^multipart\/form-data; boundary=/)
})

test('a form in which no answer is required can be confirmed without filling it in', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Latte-Art-Kurs').click()
  await page.getByTestId('reward.redeem').click()
  await page.getByTestId('shipping.redeem').click()
  await page.getByTestId('rewardForm.confirm').click()
  await expect(club.alert).toContainText('Dein Platz ist reserviert')
})

test.describe('with quantities', () => {
  test.use({ serverOptions: { document: clubDocument, settings: { loyalty: { enable_reward_quantities: true } } } })

  test('some rewards are paid with another kind of points, and the quantity is limited to the balance of those points', async ({
    app,
    page,
    club,
  }) => {
    await app.open()
    await club.reward('Führung durch die Rösterei').click()
    await page.getByTestId('reward.redeem').click()
    const more = page.getByTestId('quantity.increase')
    await more.click()
    await more.click()
    await expect(page.getByTestId('quantity')).toHaveText('3')
    await expect(more).toBeDisabled()
    await page.getByTestId('shipping.redeem').click()
    await club.alert.getByRole('button', { name: 'OK' }).click()
    await page.reload()
    await expect(club.points).toHaveText('350 Sterne')
    await club.reward('Führung durch die Rösterei').click()
    await expect(page.getByTestId('reward.requirements')).toContainText('0/6')
  })
})
