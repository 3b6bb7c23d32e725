import type { Journey } from '.'

/** Opens each of the client's tabs. */
export const tabs: Journey = {
  options: { customer: 'mila' },
  async follow(customer, actions) {
    await customer.step('start', async () => {
      const firstTab = `tabBarItem.${actions[0]?.text}`
      await customer.until(firstTab)
      await customer.settle()
      // On a new phone, customers of clients with several countries may have to restart the app.
      if (!customer.hasDialog) return
      await customer.answer()
      await customer.until(firstTab)
      await customer.settle()
    })
    for (const { text } of actions) await customer.step(text, () => customer.press(`tabBarItem.${text}`))
  },
}
