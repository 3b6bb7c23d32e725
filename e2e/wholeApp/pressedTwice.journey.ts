import type { Locator } from '@playwright/test'
import { cardLogin } from '../../dev/api/features/controls/cardLogin'
import { linkTo } from '../account/accountTest'
import { classicLogin, expect, type Page, test } from '../app'
import { openEntry } from './showcase'

interface Press {
  /** Empty for visitors. */
  customer?: string
  link?: string
  settings?: Record<string, unknown>
  build?: Record<string, unknown>
  /** Opens a screen, and returns the button that sends the request. */
  button: (page: Page) => Promise<Locator>
  request: string
}

const answer = (page: Page, name: string) => page.getByRole('alertdialog').getByRole('button', { name, exact: true })
const shown = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true }).last()

async function reward(page: Page, id: number) {
  await openEntry(page, 'Prämien')
  await shown(page, `reward.item.${id}`).click()
}

async function filled(page: Page, texts: Record<string, string>, button: string) {
  for (const [id, text] of Object.entries(texts)) await shown(page, id).fill(text)
  return shown(page, button)
}

async function profile(page: Page, title: string) {
  await openEntry(page, title)
  return filled(page, { 'input.city': 'Graz' }, 'button.save')
}

const atOnce = { loyalty: { skip_redeem_in_shop_bounty_screen: true } }

const presses: Record<string, Press> = {
  'redeeming a reward from its details': {
    settings: atOnce,
    button: async page => {
      await reward(page, 101)
      await shown(page, 'reward.redeem').click()
      return answer(page, 'Bestätigen')
    },
    request: 'POST bounties/redeem',
  },
  'redeeming a reward in the shop': {
    button: async page => {
      await reward(page, 101)
      await shown(page, 'reward.redeem').click()
      await shown(page, 'loyalty.reward.redeemfinal').click()
      return answer(page, 'Bestätigen')
    },
    request: 'POST bounties/redeem',
  },
  'activating a reward for the web shop': {
    button: async page => {
      await openEntry(page, 'Treueclub')
      await page.getByTestId('bountyList.rewards').getByRole('button', { name: '10 % im Webshop' }).first().click()
      return page.getByRole('button', { name: 'Prämie aktivieren' })
    },
    request: 'POST bounties/activate',
  },
  'saving for a reward': {
    button: async page => {
      await openEntry(page, 'Treueclub')
      await page.getByTestId('bountyList.rewards').getByRole('button', { name: 'Frühstück für zwei' }).first().click()
      return page.getByRole('button', { name: 'Auf Prämie sparen' })
    },
    request: 'POST favourite-rewards',
  },
  'taking part in a contest': {
    button: async page => {
      await openEntry(page, 'Gewinnspiele')
      await page.getByRole('button', { name: 'Röster für einen Tag' }).click()
      await shown(page, 'contest.participate').click()
      return answer(page, 'Jetzt teilnehmen')
    },
    request: 'POST participate',
  },
  'sending points to a friend': {
    button: async page => {
      await openEntry(page, 'Sterne senden')
      await (await filled(page, { 'sendPoints.amount': '30' }, 'sendPoints.send')).click()
      return answer(page, 'Weiter')
    },
    request: 'POST u2u-transfer',
  },
  "redeeming a friend's invitation code": {
    customer: 'jonas',
    link: '/?invite_code=MILA77',
    button: async page => shown(page, 'friendInviteRedeem.button'),
    request: 'POST invite-code-redeem',
  },
  "redeeming a coupon on a screen built from the client's settings": {
    button: async page => {
      await openEntry(page, 'Alle Bausteine')
      return filled(page, { 'input.couponCode': 'STERN5' }, 'button.redeem')
    },
    request: 'POST redeem/',
  },
  'sending a form made by the client': {
    button: async page => {
      await openEntry(page, 'Fundbüro')
      return filled(page, { 'input.thing': 'Schirm', 'input.contact': 'Mila' }, 'button.submit')
    },
    request: 'POST forms/8',
  },
  'sending a rating': {
    link: linkTo({ open_type: 'user_rating', shop_id: 2 }),
    button: async page => {
      await page.getByTestId('button-rating-4').click()
      return shown(page, 'button.send')
    },
    request: 'POST ratings',
  },
  'sending feedback about the app': {
    link: linkTo({ open_type: 'appstore_rating' }),
    button: async page => {
      await shown(page, 'button.decline').click()
      return filled(page, { 'input.internalFeedback': 'Zu wenig Milchschaum' }, 'button.sendInternalFeedback')
    },
    request: 'POST app-ratings/review',
  },
  'saving the classic profile': { button: page => profile(page, 'Profil klassisch'), request: 'PATCH users/profile' },
  'saving the new profile': { button: page => profile(page, 'Profil neu'), request: 'PATCH users/profile' },
  "saving the profile on a screen built from the client's settings": {
    button: async page => {
      await openEntry(page, 'Mein Bereich')
      await shown(page, 'button.editProfile').click()
      await shown(page, 'account_edit_screen.input.last_name').fill('Huber')
      return page.getByRole('button', { name: 'Speichern' }).filter({ visible: true })
    },
    request: 'PATCH users/profile',
  },
  'saving a new password': {
    button: async page => {
      await openEntry(page, 'Passwort')
      const texts = {
        'input.oldPassword': 'sternenkaffee',
        'input.newPassword': 'neuer kaffee',
        'input.newPasswordRepeat': 'neuer kaffee',
      }
      return filled(page, texts, 'button.save')
    },
    request: 'POST users/change-password',
  },
  'saving an Instagram name': {
    button: async page => {
      await openEntry(page, 'Instagram')
      return filled(page, { 'instagram.input': 'mila_b' }, 'instagram.link')
    },
    request: 'PATCH users/profile',
  },
  'deleting an account': {
    button: async page => {
      await openEntry(page, 'Konto klassisch')
      await shown(page, 'button.cancelAccount').click()
      return shown(page, 'button.deleteAccount')
    },
    request: 'DELETE users/delete',
  },
  'signing in with a card': {
    customer: '',
    build: classicLogin,
    settings: cardLogin,
    button: async page => {
      await shown(page, 'cardLogin.birthday').click()
      await page.locator('input[type=date]').fill('1990-05-17')
      await shown(page, 'datePicker.confirm').click()
      await (await filled(page, { 'cardLogin.number': '77001122' }, 'cardLogin.submit')).click()
      await shown(page, 'tosModal.checkbox').click()
      return shown(page, 'tosModal.acceptButton')
    },
    request: 'POST users/customer-login',
  },
  'deleting an entry': {
    button: async page => {
      await openEntry(page, 'Anfragen')
      await page.getByRole('button', { name: /Tisch für acht/ }).click()
      await shown(page, 'cms.delete').click()
      return answer(page, 'Löschen')
    },
    request: 'DELETE cms/instance',
  },
  "signing in with the configured login (steps from the client's settings)": {
    customer: '',
    button: async page => {
      await page.getByTestId('login_screen_0.button.main').click()
      const next = page.getByRole('button', { name: 'Weiter', exact: true }).filter({ visible: true })
      await shown(page, 'login_screen_1.input.identifier').fill('mila@dorva.example')
      await next.click()
      await shown(page, 'login_screen_2.input.password').fill('sternenkaffee')
      return next
    },
    request: 'POST users/token',
  },
}

for (const [name, { customer = 'mila', link, settings, build = {}, button, request }] of Object.entries(presses)) {
  test.describe('with a slow server', () => {
    test.use({ build, serverOptions: { document: 'showcase', settings } })

    test(`${name} sends only one request, even if the button is pressed twice`, async ({ app, page }) => {
      if (customer) await app.signIn(customer)
      await app.open(link)
      const pressed = await button(page)
      const [method, path] = request.split(' ')
      await app.control('POST', 'rules', { match: `${method} *`, delay: 1000 })
      const statuses = async () =>
        (await app.requests()).filter(one => one.method === method && one.path.includes(`/${path}`)).map(({ status }) => status)
      await pressed.dblclick()
      await expect.poll(async () => Math.max(...(await statuses()))).toBeGreaterThan(0)
      // Waits long enough to notice a second request.
      await page.waitForTimeout(400)
      const [status, ...others] = await statuses()
      expect(others).toEqual([])
      expect(status).toBeLessThan(300)
    })
  })
}
