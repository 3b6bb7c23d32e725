import { leaves } from '../../../dev/api/features/configuration/documents/showcase'
import { linkWith } from '../links'
import type { Customer } from '../steps'
import type { Journey } from '.'
import { tryPhotosAndFiles } from './photosAndFiles'

/** What the customer does on some of the screens, by the screen's title. */
const uses: Record<string, ((customer: Customer) => Promise<void>) | undefined> = {
  async Termine(customer) {
    // This header has two buttons on one side and one on the other, but its title must stay centred.
    customer.expectCentred('TERMINE')
    await customer.step('found event', async () => {
      await customer.type('content.search', 'Latte')
      await customer.until('LATTE ART FÜR ANFÄNGER')
      await customer.press('LATTE ART FÜR ANFÄNGER', /Vom ersten Herz/)
      await customer.back()
    })
  },
  async 'Filialen mit Karte'(customer) {
    if (customer.platform === 'ios') return
    await customer.step('sheet closed with "back"', async () => {
      await customer.type('locations.searchBox', 'Mitte')
      await customer.press('Dorva Mitte', 'placeDetailsView')
      await customer.back()
      if (customer.sees('placeDetailsView')) throw new Error('the sheet is still open')
      await customer.until('locations.searchBox')
    })
  },
  'Über uns': customer =>
    customer.step('calling, and cancelling the call', async () => {
      await customer.press('about.call')
      if (customer.hasDialog) throw new Error('the app complains about the cancelled call')
    }),
}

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
      await customer.step(attributes.title, async () => {
        await customer.follow(linkWith({ shortcut_ids: [id] }))
        await customer.until('button.header.back')
        if (customer.sees('emptyState.retry')) throw new Error('the screen failed to load')
      })
      await uses[attributes.title]?.(customer)
      await customer.back()
    }
    await tryPhotosAndFiles(customer)
  },
}
