import { slides } from '../../../dev/api/features/controls/samples'
import type { Customer } from '../steps'
import type { Journey } from '.'

const email = 'ida@dorva.example'
const password = 'kaffee-mit-milch'

async function identify(customer: Customer) {
  await customer.press('login_screen_0.button.main', 'login_screen_1.input.identifier')
  await customer.type('login_screen_1.input.identifier', email)
  await customer.press('login_screen_1.button.identifier_check')
}

const goTo = (customer: Customer, tab: string, then?: string | RegExp) => customer.press(`tabBarItem.${tab}`, then)

const message = (messageId: string, reward_id: string) => ({ messageId, data: { open_type: 'reward_details', reward_id } })

/**
 * Does the same as the browser tests in `e2e/firstWeek`, except for what this fake phone can't do, such as scanning receipts or
 * pressing markers on a map.
 */
export const firstWeek: Journey = {
  options: {
    settings: { application: { onboarding_slides: slides }, firebase: { enable_custom_permission_dialogue: true } },
    offline: true,
    accounts: true,
  },
  async follow(customer) {
    await customer.step('without a connection', async () => {
      await customer.until('screen.offline', 30_000)
      await customer.settle()
    })
    await customer.step('slides', async () => {
      customer.connect('online')
      await customer.answer('Ja')
      await customer.until('button.skip', 30_000)
      await customer.settle()
      await customer.tryToLeave('button.skip')
    })
    await customer.step('login', async () => {
      await customer.press('button.skip', 'login_screen_0.button.main')
      await customer.tryToLeave('login_screen_0.button.main')
    })
    await customer.step('registration', async () => {
      await identify(customer)
      await customer.type('register_screen_0.input.first_name', 'Ida')
      await customer.type('register_screen_0.input.last_name', 'Kern')
      await customer.type('register_screen_0.input.password', password)
    })
    await customer.step('city', async () => {
      await customer.press('Weiter', 'register_screen_1.input.city')
      await customer.type('register_screen_1.input.city', 'Linz')
    })
    await customer.step('terms', () => customer.press('Weiter', /Teilnahmebedingungen gelesen/))
    await customer.step('text of the terms', () => customer.press('Teilnahmebedingungen', 'TEILNAHMEBEDINGUNGEN'))
    await customer.step('question about push messages', async () => {
      await customer.press('button.header.back', /Teilnahmebedingungen gelesen/)
      await customer.press(/Teilnahmebedingungen gelesen/)
      await customer.press('Weiter', 'Nichts mehr verpassen')
    })
    await customer.step('home', () => customer.press('Später', 'Hallo Ida'))
    await customer.step('card', () => customer.press('Kundenkarte zeigen', 'customerCard'))
    await customer.step('card closed', () =>
      customer.platform === 'ios' ? customer.press('loyaltyCard.close') : customer.back(),
    )
    await customer.step('coupon', async () => {
      await customer.control('PATCH', 'users/ida', { relationship: { points: 100 } })
      await customer.type('input.couponCode', 'STERN5')
      await customer.press('button.redeem', 'modal.congrats')
    })
    await customer.step('points', () => customer.press('congrats.next', /Sterne: 105/))
    await customer.step('coupon refused while another app is open', async () => {
      await customer.type('input.couponCode', 'NOCODE')
      await customer.control('POST', 'rules', { match: 'POST *', delay: 500 })
      const pressed = customer.press('button.redeem')
      await customer.wait(300)
      customer.leave()
      await pressed
      // On iPhones, the alert is only due half a second after the response.
      await customer.wait(1000)
      await customer.control('DELETE', 'rules', {})
      await customer.comeBack()
      await customer.answer()
    })
    await customer.step('message', () => customer.tap(message('coffee', '101')).then(() => customer.until('reward.redeem')))
    await customer.step('in the shop', () => customer.press('reward.redeem', 'loyalty.reward.redeemfinal'))
    await customer.step('app ended by the system while redeeming', async () => {
      await customer.press('loyalty.reward.redeemfinal')
      customer.connect('deaf')
      await customer.answer('Bestätigen')
      customer.connect('online')
      customer.reopen()
      await customer.until(/Du hast 5 Sterne/, 30_000)
      await customer.settle()
    })
    await customer.step('voucher', async () => {
      // After the restart, the app has found out that the reward was redeemed, and offers to open the voucher.
      await customer.answer('Aktivierte Prämie zeigen')
      await customer.until('voucher.countdown')
    })
    await customer.step('redeemed', async () => {
      await customer.press('voucher.finish')
      await customer.answer('Ja')
      await customer.until('Das gibt es für deine Sterne')
    })
    await customer.step('congratulation that arrives while redeeming', async () => {
      await customer.control('PATCH', 'users/ida', { relationship: { points: 105 } })
      await customer.tap(message('one more coffee', '101'))
      await customer.press('reward.redeem', 'loyalty.reward.redeemfinal')
      await customer.press('loyalty.reward.redeemfinal')
      await customer.control('POST', 'rules', { match: 'POST *', delay: 1500 })
      const redeemed = customer.answer('Bestätigen')
      await customer.wait(500)
      customer.receive({ messageId: 'thanks', data: { open_type: 'congrats_modal', title: 'Danke', body: 'Schön war es' } })
      await redeemed
      await customer.control('DELETE', 'rules', {})
      await customer.until('modal.congrats')
    })
    await customer.step('voucher after the congratulation', async () => {
      // Android shows the voucher on top of the congratulations. iOS waits until the customer has closed them.
      if (customer.platform === 'ios') await customer.press('congrats.next')
      await customer.until('voucher.countdown')
      await customer.press('voucher.finish')
      await customer.answer('Ja')
      if (customer.platform === 'android') await customer.press('congrats.next')
      await customer.press('Überspringen', 'reward.details')
    })
    await customer.step('app started by a message', async () => {
      customer.reopen(message('breakfast', '102'))
      await customer.until('reward.details', 30_000)
      await customer.settle()
    })
    await customer.step('back from the message', () => customer.back())
    await customer.step('shops, the nearest first', () => goTo(customer, 'Filialen', 'DORVA MITTE'))
    await customer.step('shop', async () => {
      await customer.press('locations.search')
      await customer.type('locations.searchField', 'Ring')
      await customer.press('DORVA RING', 'screen.placeDetails')
    })
    await customer.step('inviting friends', async () => {
      await goTo(customer, 'Treueclub')
      await customer.press('home.invite', 'button.shareInviteCode')
    })
    if (customer.platform === 'ios') {
      await customer.step('congratulation that arrives while sharing', async () => {
        await customer.press('button.shareInviteCode')
        customer.receive({
          messageId: 'friend',
          data: { open_type: 'congrats_modal', title: 'Danke', body: 'Ein Freund ist da' },
        })
        await customer.wait(1500)
        await customer.answer('Close')
        await customer.press('congrats.next')
      })
    }
    await customer.step('home again', () => customer.back())
    await customer.step('rating after a receipt was accepted', async () => {
      customer.receive({
        messageId: 'receipt',
        data: { open_type: 'congrats_modal', title: 'Danke', body: 'Dein Beleg zählt', receipt_id: '7' },
      })
      await customer.press('congrats.next', 'button.send')
    })
    await customer.step('not rated', () => customer.press('Später', 'Hallo Ida'))
    if (customer.platform === 'android') {
      await customer.step('after Android has replaced the window', async () => {
        await customer.type('input.couponCode', 'NOCODE')
        await customer.press('button.redeem')
        if (!customer.hasDialog) throw new Error('there is no dialog that could disappear with the window')
        await customer.renewWindow()
        await customer.until('Hallo Ida', 30_000)
        await customer.settle()
        if (customer.hasDialog) throw new Error('there is a dialog whose buttons belong to the old window')
        await customer.tap(message('cake', '102'))
        await customer.until('reward.details')
        await customer.back()
      })
    }
    await customer.step('discover', () => goTo(customer, 'Entdecken', 'Neuigkeiten'))
    await customer.step('news', () => customer.press('Neuigkeiten', 'article-1'))
    await customer.step('article', () => customer.press('article-1', 'screen.article'))
    await customer.step('events', async () => {
      await customer.back()
      await customer.back()
      await customer.press('Termine', 'event.event-1')
    })
    await customer.step('event', () => customer.press('event.event-1', 'event.addToCalendar'))
    await customer.step('calendar', () => customer.press('event.addToCalendar'))
    await customer.step('account', async () => {
      await goTo(customer, 'Mehr', 'Mein Konto')
      await customer.press('Mein Konto', 'button.editProfile')
    })
    await customer.step('profile', async () => {
      await customer.press('button.editProfile', 'register_screen_1.input.city')
      await customer.type('register_screen_1.input.city', 'Graz')
    })
    await customer.step('choosing another profile picture', async () => {
      await customer.press('profileHeader.changePhoto')
      if (customer.platform === 'android') await customer.until('Abbrechen')
    })
    await customer.step('profile picture kept', () =>
      customer.platform === 'ios' ? customer.answer('Abbrechen') : customer.press('Abbrechen'),
    )
    await customer.step('profile saved', () => customer.press('Speichern', 'Graz'))
    await customer.step('logged out', async () => {
      await customer.press('Abmelden')
      await customer.answer('Abmelden')
      await customer.until('login_screen_0.button.main', 30_000)
    })
    await customer.step('mistyped code', async () => {
      await identify(customer)
      await customer.press('Code an meine E-Mail-Adresse senden', 'auth.input.code')
      await customer.type('auth.input.code', '111111')
      await customer.answer()
    })
    await customer.step('code corrected', () => customer.type('auth.input.code', '222'))
    await customer.step('signed in again', async () => {
      await customer.back()
      await customer.type('login_screen_2.input.password', password)
      await customer.press('login_screen_2.button.submit', 'Hallo Ida')
      if (customer.sees('reward.details')) throw new Error('the message was followed a second time')
    })
  },
}
