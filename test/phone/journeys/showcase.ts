import { leaves } from '../../../dev/api/features/configuration/documents/showcase'
import { linkWith } from '../links'
import type { Journey } from '.'
import { tryPhotosAndFiles } from './photosAndFiles'

/** Opens every screen of the document "showcase" with a link, as push messages do. */
export const showcase: Journey = {
  options: { document: 'showcase', customer: 'mila' },
  async follow(customer) {
    await customer.step('start', async () => {
      await customer.until(/^tabBarItem\./, 30_000)
      await customer.settle()
    })
    for (const { id, attributes } of leaves) {
      if (attributes.action) continue
      await customer.step(attributes.title, () => customer.follow(linkWith({ shortcut_ids: [id] })))
      // This header has two buttons on one side and one on the other, but its title must stay centred.
      if (attributes.title === 'Termine') {
        customer.expectCentred('TERMINE')
        await customer.step('found event', async () => {
          await customer.type('content.search', 'Latte')
          await customer.until('LATTE ART FÜR ANFÄNGER')
          await customer.press('LATTE ART FÜR ANFÄNGER', /Vom ersten Herz/)
        })
        await customer.back()
      }
      if (attributes.title === 'Über uns') {
        await customer.step('calling, and cancelling the call', async () => {
          await customer.press('about.call')
          if (customer.hasDialog) throw new Error('the app complains about the cancelled call')
        })
      }
      await customer.back()
    }
    await tryPhotosAndFiles(customer)
  },
}
