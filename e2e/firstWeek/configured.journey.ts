import { email, expect, password, test } from './steps'

test("customers can register, collect and redeem points, and sign in again on screens built from the client's settings", async ({
  app,
  page,
  ida,
}) => {
  test.setTimeout(150_000)
  await app.open()
  await ida.looksAtTheSlides()
  await ida.press('login_screen_0.button.main')
  await ida.fill({ 'login_screen_1.input.identifier': email })
  await ida.press('login_screen_1.button.identifier_check')
  await ida.fill({
    'register_screen_0.input.first_name': 'Ida',
    'register_screen_0.input.last_name': 'Kern',
    'register_screen_0.input.password': password,
  })
  const next = page.getByRole('button', { name: 'Weiter', exact: true }).filter({ visible: true })
  await next.click()
  await ida.fill({ 'register_screen_1.input.city': 'Linz' })
  await next.click()
  await page.getByRole('checkbox').click()
  await next.click()

  await ida.hasPoints(0)
  await ida.showsHerCard()
  await ida.scansAReceipt('80,00')
  await ida.ratesTheVisit()
  await ida.hasPoints(80)
  await ida.readsThePush()

  await ida.findsAShopOnTheMap()
  await ida.redeemsARewardInTheShop()
  await ida.hasPoints(20)
  await ida.invitesAFriend()
  await ida.back()

  await ida.readsTheNews()
  await ida.entersAnEventIntoHerCalendar()

  await ida.opensHerAccount()
  await ida.button('Bearbeiten').click()
  await ida.fill({ 'register_screen_1.input.city': 'Graz' })
  await page.getByRole('button', { name: 'Speichern' }).click()
  await expect(ida.shown('profileDetails')).toContainText('Graz')
  await ida.logsOut()

  await ida.press('login_screen_0.button.main')
  await ida.fill({ 'login_screen_1.input.identifier': email })
  await ida.press('login_screen_1.button.identifier_check')
  await ida.fill({ 'login_screen_2.input.password': password })
  await ida.press('login_screen_2.button.submit')
  await ida.hasPoints(20)
})
