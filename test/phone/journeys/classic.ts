import type { Customer } from '../steps'
import type { Journey } from '.'

async function acceptTerms(customer: Customer) {
  await customer.press('tosModal.checkbox')
  await customer.press('tosModal.acceptButton')
}

/**
 * With the classic login and home, customers sign in, redeem a reward, open their card and their history, and visit every tab.
 * Then, somebody else signs in on the same phone. A link to the cafés starts the app, so that it asks for the location, too.
 */
export const classic: Journey = {
  options: { document: 'classic', classic: true, accounts: true, target: 'Filialen' },
  async follow(customer) {
    await customer.step('start', async () => {
      await customer.until('auth.phoneButton', 30_000)
      await customer.settle()
    })
    await customer.step('code by SMS', async () => {
      await customer.press('auth.phoneButton')
      await acceptTerms(customer)
      await customer.type('input.phonenumber', '0660 1000000')
      await customer.press('firebase-phone-auth.nextButton', 'input.otp')
    })
    await customer.step('another SMS', async () => {
      await customer.back()
      await customer.press('firebase-phone-auth.nextButton', 'input.otp')
      if (customer.textMessages !== 2) throw new Error('the second SMS was not sent')
    })
    await customer.step('Google account refused', async () => {
      await customer.back()
      await customer.back()
      customer.willChoose('refused')
      await customer.press('Mit Google anmelden')
      await acceptTerms(customer)
      await customer.answer()
    })
    await customer.step('Google asks again, and the customer cancels', async () => {
      customer.willChoose(undefined)
      await customer.press('Mit Google anmelden')
      await customer.press('tosModal.acceptButton')
      // The app only asks Google when the terms have closed.
      await customer.wait(1500)
      if (customer.hasDialog) throw new Error('Google has used the refused account again')
    })
    await customer.step('Facebook account refused', async () => {
      customer.willChoose('refused')
      await customer.press('Mit Facebook anmelden')
      await acceptTerms(customer)
      await customer.answer()
    })
    await customer.step('another Facebook account', async () => {
      customer.willChoose('mila@dorva.example')
      await customer.press('Mit Facebook anmelden')
      await customer.press('tosModal.acceptButton')
      await customer.until('DORVA MITTE')
      await customer.settle()
      if (!customer.allowsMessages) throw new Error('the customer was only asked for their location, not about messages')
    })
    await customer.step('home', () => customer.press('tabBarItem.Treueclub', 'Melange'))
    await customer.step('reward', () => customer.press('Melange', 'reward.redeem'))
    await customer.step('in the shop', () => customer.press('reward.redeem', 'loyalty.reward.redeemfinal'))
    await customer.step('voucher', async () => {
      await customer.press('loyalty.reward.redeemfinal')
      await customer.answer('Bestätigen')
      await customer.until('voucher.countdown')
    })
    await customer.step('redeemed', async () => {
      await customer.press('voucher.finish')
      await customer.answer('Ja')
      await customer.until('250 Sterne')
    })
    await customer.step('asked for a rating', async () => {
      await customer.until('Überspringen')
      await customer.settle()
      await customer.press('Überspringen')
    })
    await customer.step('coupon', async () => {
      await customer.type('loyalty.input.couponCode', 'STERN5')
      await customer.press('loyalty.input.redeemButton', 'modal.congrats')
    })
    await customer.step('coupon closed', () => customer.press('congrats.next', '255 Sterne'))
    await customer.step('card', () => customer.press('button.loyaltyCard', 'customerCard'))
    await customer.step('card turned', () => customer.press('card.flip'))
    await customer.step('card closed', () => customer.press('loyaltyCard.close'))
    await customer.step('history', () => customer.press('button.activityFeed'))
    await customer.step('history left', () => customer.back())
    for (const tab of ['Filialen', 'Entdecken', 'Nachrichten', 'Mehr', 'Treueclub']) {
      await customer.step(`tab ${tab}`, () => customer.press(`tabBarItem.${tab}`))
    }
    await customer.step("the next customer's Facebook account", async () => {
      await customer.press('tabBarItem.Mehr', 'Mein Konto')
      await customer.press('Mein Konto', 'Abmelden')
      await customer.press('Abmelden')
      await customer.answer('Abmelden')
      await customer.until('auth.phoneButton', 30_000)
      await customer.settle()
      customer.willChoose('jonas@dorva.example')
      await customer.press('Mit Facebook anmelden')
      await acceptTerms(customer)
      await customer.until('Jonas Huber')
    })
  },
}
