import type { Journey } from '.'

/** With the classic home, customers sign in, redeem a reward, open their card and their history, and visit every tab. */
export const classic: Journey = {
  options: { document: 'classic' },
  async follow(customer) {
    await customer.step('start', async () => {
      await customer.until('login_screen_0.button.main', 30_000)
      await customer.settle()
    })
    await customer.step('signed in', async () => {
      await customer.signIn()
      await customer.until('Melange')
    })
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
  },
}
