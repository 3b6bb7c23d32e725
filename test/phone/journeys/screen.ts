import { clientName } from '../../../app/build/client'
import type { Journey } from '.'

/**
 * A link starts the app on a screen. Each word is then pressed there, or answers an open dialog. `field=text` types into a field.
 * Further shortcuts, screens and links are opened from the current screen.
 */
export const screen: Journey = {
  options: { document: clientName === 'dorva' ? 'showcase' : 'standard', customer: 'mila' },
  async follow(customer, words) {
    await customer.step('opened', async () => {
      await customer.until(/^button\.|^tabBarItem\.|^auth\.|^login_screen_0\./, 30_000)
      await customer.settle()
    })
    for (const { word, link } of words) {
      const [field, ...text] = word.split('=')
      await customer.step(word, async () => {
        if (link) await customer.follow(link)
        else if (text.length) await customer.type(field, text.join('='))
        else if (word === 'back') await customer.back()
        else if (customer.isAsked) await customer.answer(word)
        else await customer.press(word)
      })
    }
  },
}
