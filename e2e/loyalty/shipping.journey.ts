import type { Page } from '../app'
import { documentWithTabs, entry } from '../clientDocument'
import { clubDocument, clubTab, expect, test } from './loyaltyTest'

const document = documentWithTabs([clubTab, entry('Prämien', 'tarvik.loyalty.BountyListScreen')])
test.use({ serverOptions: { document } })

test("to get a reward by post, customers enter their address and fill in the reward's form", async ({ app, page, club }) => {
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
  const form = page.getByTestId('screen.rewardForm')
  await confirm.click()
  await expect(club.alert).toContainText('nicht alle benötigten Felder')
  await club.alert.getByRole('button').click()
  await expect(form).toContainText('Bitte ausfüllen')
  await form.getByRole('textbox').fill('Mila & Söhne')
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

test("customers can leave a reward's form empty if no answer is required", async ({ app, page, club }) => {
  await app.open()
  await club.reward('Latte-Art-Kurs').click()
  await page.getByTestId('reward.redeem').click()
  await page.getByTestId('shipping.redeem').click()
  await page.getByTestId('rewardForm.confirm').click()
  await expect(club.alert).toContainText('Dein Platz ist reserviert')
})

test("if the server rejects an answer in a reward's form, customers can correct it", async ({ app, page, club }) => {
  await app.open()
  await club.reward('Dorva-Tasse').click()
  await page.getByTestId('reward.redeem').click()
  await page.getByTestId('shipping.redeem').click()
  const answer = page.getByTestId('screen.rewardForm').getByRole('textbox')
  await answer.fill('Mila, Jonas & Söhne')
  const rejection = { success: false, message: 'Der Name ist zu lang.' }
  await app.control('POST', 'rules', { match: 'POST clients*', status: 400, body: rejection, times: 1 })
  await page.getByTestId('rewardForm.confirm').click()
  await expect(club.alert).toContainText('Der Name ist zu lang.')
  await club.alert.getByRole('button').click()
  await page.getByTestId('shipping.redeem').click()
  await expect(answer).toHaveValue('Mila, Jonas & Söhne')
  await answer.fill('Mila')
  await page.getByTestId('rewardForm.confirm').click()
  await expect(club.alert).toContainText('Gratulation')
})

/** Switches an option on for all rewards. */
const switchOn = (page: Page, option: string) =>
  page.route('**/bounties-list/', async route => {
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replaceAll(`"${option}":false`, `"${option}":true`) })
  })

test('customers who get a promo code at once see it as soon as they have paid', async ({ app, page, club }) => {
  await switchOn(page, 'instant')
  await app.open()
  await club.reward('Probierpaket').click()
  await page.getByTestId('reward.redeem').click()
  await page.getByTestId('shipping.redeem').click()
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByTestId('promoCodes.text')).toBeVisible()
  await page.getByTestId('modal.promoCodes').getByRole('button', { name: 'Schließen' }).click()
  await expect(page.getByTestId('reward.details')).toBeVisible()
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})

test.describe('with quantities', () => {
  test.use({ serverOptions: { document: clubDocument, settings: { loyalty: { enable_reward_quantities: true } } } })

  test("customers can't choose a larger quantity of a reward than they can pay for", async ({ app, page, club }) => {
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

  test("customers can't choose a quantity of a reward that they can redeem only once", async ({ app, page, club }) => {
    await switchOn(page, 'single_use')
    await app.open()
    await club.reward('Melange').click()
    await page.getByTestId('reward.redeem').click()
    await expect(page.getByTestId('loyalty.reward.redeemfinal')).toBeVisible()
    await expect(page.getByTestId('quantity')).toBeHidden()
    await page.unrouteAll({ behavior: 'ignoreErrors' })
  })
})
