import type { Journey } from '.'

/** Opens each of the client's tabs. */
export const tabs: Journey = {
  options: { customer: 'mila' },
  async follow(customer, words) {
    await customer.step('start', async () => {
      await customer.until(`tabBarItem.${words[0]?.word}`, 30_000)
      await customer.settle()
    })
    for (const { word } of words) await customer.step(word, () => customer.press(`tabBarItem.${word}`))
  },
}
