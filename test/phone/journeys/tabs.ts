import type { Journey } from '.'

/** Opens each of the client's tabs. */
export const tabs: Journey = {
  options: { customer: 'mila' },
  async follow(customer, actions) {
    await customer.step('start', async () => {
      await customer.until(`tabBarItem.${actions[0]?.text}`, 30_000)
      await customer.settle()
    })
    for (const { text } of actions) await customer.step(text, () => customer.press(`tabBarItem.${text}`))
  },
}
