import { linkTo } from '../account/accountTest'
import { classicLogin, expect, type Page, test } from '../app'
import { openEntry } from './showcase'

interface Form {
  customer?: string
  link?: string
  build?: Record<string, unknown>
  settings?: Record<string, unknown>
  open?: (page: Page) => Promise<unknown>
  /** The texts to type, by the test identifier of their field. */
  texts: Record<string, string>
  /** The test identifier of the button that sends the form, or its name. */
  send: string | { name: string }
  /** The name of the button that confirms sending, if the app asks for that. */
  confirm?: string
  /** The test identifier of the button that closes the error message, if the message isn't an alert. */
  close?: string
  request: string
}

const shown = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true }).last()

const reward = (id: number) => async (page: Page) => {
  await openEntry(page, 'Prämien')
  await shown(page, `reward.item.${id}`).click()
  await shown(page, 'reward.redeem').click()
}
const entry = (title: string, button?: string) => async (page: Page) => {
  await openEntry(page, title)
  if (button) await shown(page, button).click()
}

const profile = {
  texts: { 'input.first_name': 'Milena', 'input.city': 'Graz' },
  send: 'button.save',
  request: 'PATCH users/profile',
}
const visitor = { customer: '', build: classicLogin }

const forms: Record<string, Form> = {
  'the classic profile form': { open: entry('Profil klassisch'), ...profile },
  'the new profile form': { open: entry('Profil neu'), ...profile },
  "the profile form on a screen built from the client's settings": {
    open: entry('Mein Bereich', 'button.editProfile'),
    texts: { 'account_edit_screen.input.last_name': 'Huber', 'register_screen_1.input.city': 'Graz' },
    send: { name: 'Speichern' },
    request: 'PATCH users/profile',
  },
  'the form for a missing city': {
    customer: 'lena',
    build: classicLogin,
    texts: { 'auth.input.city': 'Linz' },
    send: 'button.submit',
    request: 'PATCH users/profile',
  },
  'the form for a new password': {
    open: entry('Passwort'),
    texts: {
      'input.oldPassword': 'sternenkaffee',
      'input.newPassword': 'neuer kaffee',
      'input.newPasswordRepeat': 'neuer kaffee',
    },
    send: 'button.save',
    request: 'POST users/change-password',
  },
  'the form for a forgotten password': {
    ...visitor,
    open: async page => {
      await page.getByTestId('auth.loginButton').click()
      await page.getByRole('link', { name: /Passwort vergessen/ }).click()
    },
    texts: { 'auth.input.email': 'mila@dorva.example' },
    send: 'button.resetPassword',
    request: 'POST request-password-reset',
  },
  'the form that requests a login code': {
    ...visitor,
    open: async page => {
      await page.getByTestId('auth.otpButton').click()
      await page.getByTestId('tosModal.checkbox').click()
      await page.getByTestId('tosModal.acceptButton').click()
    },
    texts: { 'auth.input.email': 'mila@dorva.example' },
    send: { name: 'Bestätigungscode senden' },
    request: 'POST users/request-otp',
  },
  'the comment on a receipt': {
    open: async page => {
      await openEntry(page, 'Rechnung einreichen')
      const chooser = page.waitForEvent('filechooser')
      await page.getByTestId('receipt.pickFile').click()
      await page.getByText('Dateien öffnen').click()
      await (await chooser).setFiles({ name: 'receipt.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
    },
    texts: { 'receipt.comment': 'Ohne Milch' },
    send: 'receipt.submit',
    request: 'POST receipt/upload',
  },
  'the form for merging an older account': {
    customer: 'emil',
    texts: { 'auth.input.customerId': '4711' },
    send: 'button.merge',
    request: 'POST users/merge',
  },
  'a form made by the client': {
    open: entry('Feedback'),
    texts: { 'input.first_name': 'Milena', 'input.text': 'Der Platz am Fenster!' },
    send: 'button.submit',
    request: 'POST forms/7',
  },
  'the form for a new entry': {
    open: entry('Anfragen', 'cms.create'),
    texts: { 'cms.input.subject': 'Hafermilch im Abo?', 'cms.input.text': 'Jede Woche, bitte.' },
    send: 'button.submit',
    request: 'POST cms/instances/tickets',
  },
  'the form for sending points': {
    open: entry('Sterne senden'),
    texts: { 'sendPoints.amount': '30' },
    send: 'sendPoints.send',
    confirm: 'Weiter',
    request: 'POST u2u-transfer',
  },
  'the address form for a reward by post': {
    open: reward(117),
    texts: { 'address.street': 'Hauptplatz 1', 'address.city': 'Gmunden' },
    send: 'shipping.redeem',
    request: 'POST bounties/redeem',
  },
  'the form for coupons on the home screen': {
    open: entry('Treueclub'),
    texts: { 'loyalty.input.couponCode': 'STERN5' },
    send: 'loyalty.input.redeemButton',
    request: 'POST redeem/',
  },
  "the form for coupons on a screen built from the client's settings": {
    open: entry('Alle Bausteine'),
    texts: { 'input.couponCode': 'STERN5' },
    send: 'button.redeem',
    request: 'POST redeem/',
  },
  "the form for a friend's invitation code": {
    customer: 'jonas',
    link: '/?invite_code=NIEMAND',
    texts: { 'friendInviteRedeem.input': 'MILA77' },
    send: 'friendInviteRedeem.button',
    close: 'friendInviteRedeem.button',
    request: 'POST invite-code-redeem',
  },
  'the form for a rating': {
    link: linkTo({ open_type: 'user_rating', shop_id: 2 }),
    open: page => page.getByTestId('button-rating-4').click(),
    texts: { 'input.feedback': 'Guter Kaffee' },
    send: 'button.send',
    request: 'POST ratings',
  },
  'the form for feedback about the app': {
    link: linkTo({ open_type: 'appstore_rating' }),
    open: page => page.getByTestId('button.decline').click(),
    texts: { 'input.internalFeedback': 'Zu wenig Milchschaum' },
    send: 'button.sendInternalFeedback',
    request: 'POST app-ratings/review',
  },
  'the form for an Instagram name': {
    open: entry('Instagram'),
    texts: { 'instagram.input': 'mila_b' },
    send: 'instagram.link',
    request: 'PATCH users/profile',
  },
}

for (const [name, form] of Object.entries(forms)) {
  const { customer = 'mila', link, build = {}, settings, open, texts, send, confirm, close, request } = form
  test.describe('offline', () => {
    test.use({ build, serverOptions: { document: 'showcase', settings } })

    test(`${name} keeps what the customer has typed, and can be sent later`, async ({ app, page, context }) => {
      const alert = page.getByRole('alertdialog')
      const sendIt = async () => {
        await (typeof send === 'string' ? shown(page, send) : page.getByRole('button', send).filter({ visible: true })).click()
        if (confirm) await alert.getByRole('button', { name: confirm, exact: true }).click()
      }
      if (customer) await app.signIn(customer)
      await app.open(link)
      await open?.(page)
      for (const [id, text] of Object.entries(texts)) await shown(page, id).fill(text)

      await context.setOffline(true)
      await sendIt()
      if (!close) await expect(alert).toContainText('Keine Internetverbindung')
      await (close ? shown(page, close) : alert.getByRole('button').last()).click()
      await context.setOffline(false)
      for (const [id, text] of Object.entries(texts)) await expect(shown(page, id)).toHaveValue(text)

      await sendIt()
      const [method, path] = request.split(' ')
      const isDone = (one: { method: string; path: string; status: number }) =>
        one.method === method && one.path.includes(`/${path}`) && one.status >= 200 && one.status < 300
      await expect.poll(async () => (await app.requests()).filter(isDone).length).toBe(1)
    })
  })
}
