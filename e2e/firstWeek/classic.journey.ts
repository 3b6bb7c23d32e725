import { email, expect, password, test } from './steps'

test('customers can register, collect and redeem points, and sign in again on the classic screens (written in code)', async ({
  app,
  page,
  ida,
}) => {
  test.setTimeout(150_000)
  // Uses the development server's page to switch to the classic screens.
  await page.goto(`${app.server.url}/dev`)
  await page.getByRole('button', { name: 'Classic', exact: true }).click()
  await expect(page.getByRole('status')).toHaveText('Done: Classic')

  await app.open()
  await ida.looksAtTheSlides()
  await page.getByRole('button', { name: 'Registrieren', exact: true }).click()
  await ida.fill({
    'auth.input.email': email,
    'auth.input.emailRepeat': email,
    'auth.input.firstName': 'Ida',
    'auth.input.lastName': 'Kern',
    'auth.input.password': password,
    'auth.input.city': 'Linz',
  })
  await ida.press('button.submit', 'tosModal.checkbox', 'tosModal.acceptButton')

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

  await ida.readsTheNews()
  await ida.entersAnEventIntoHerCalendar()

  await ida.opensHerAccount()
  await ida.button('Bearbeiten').click()
  await ida.fill({ 'input.city': 'Graz' })
  await ida.press('button.save')
  await expect(ida.shown('account.city')).toContainText('Graz')
  await ida.logsOut()

  await ida.press('auth.loginButton')
  await ida.fill({ 'auth.input.email': email, 'auth.input.password': password })
  await ida.press('auth.input.login')
  await ida.hasPoints(20)
})
