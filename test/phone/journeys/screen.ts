import { clientName } from '../../../app/build/client'
import type { Journey } from '.'

/**
 * Starts the app on a screen, and carries out the command's actions there. An action is the text of an element or dialog button
 * to press, `field=text` to type into a field, "back", or another screen to open.
 */
export const screen: Journey = {
  options: { document: clientName === 'dorva' ? 'showcase' : 'standard', customer: 'mila' },
  async follow(customer, actions) {
    await customer.step('opened', async () => {
      await customer.until(/^button\.|^tabBarItem\.|^auth\.|^login_screen_0\./, 30_000)
      await customer.settle()
    })
    for (const { text, link } of actions) {
      const [field, ...value] = text.split('=')
      await customer.step(text, async () => {
        if (link) await customer.follow(link)
        else if (value.length) await customer.type(field, value.join('='))
        else if (text === 'back') await customer.back()
        else if (customer.hasDialog) await customer.answer(text)
        else await customer.press(text)
      })
    }
  },
}
