import type { Locator } from '@playwright/test'
import { test as base, expect, type Page } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

export { expect }

export const places = (title: string, screen: string, settings: object) =>
  entry(title, `tarvik.locations.${screen}`, { settings })

/** The location of the café "Dorva Mitte". */
export const atDorvaMitte = { latitude: 48.2092, longitude: 16.3771 }

export const placeTabs = [
  themePicker(),
  places('Filialen', 'PlacesListScreen', {
    categoryId: 10,
    enableSearch: 'yes',
    searchPosition: 'right',
    favoritesSchemas: 'tarvik.locations.places',
  }),
  places('Karte', 'MaterialPlacesListScreen', { categoryId: 10 }),
  places('Logos', 'PlacesListWithIcons', { categoryId: 10, enableServerClustering: 'yes' }),
]

/** The elements of place lists and maps, and what customers do with them. */
class Places {
  constructor(readonly page: Page) {}

  tab(name: string) {
    return this.page.getByRole('tab', { name })
  }
  get list(): Locator {
    return this.page.getByTestId('locations.list').filter({ visible: true })
  }
  get rows() {
    return this.list.locator('[data-testid^="place.item."]')
  }
  row(id: number) {
    return this.list.getByTestId(`place.item.${id}`)
  }
  get search() {
    return this.page.getByTestId('locations.searchField')
  }
  get details() {
    return this.page.getByTestId('screen.placeDetails').filter({ visible: true })
  }
  async chooseCategory(name: string) {
    await this.page.getByTestId('locations.categories').filter({ visible: true }).click()
    await this.page.getByText(name, { exact: true }).last().click()
  }
}

export const test = base.extend<{ places: Places }>({
  serverOptions: [{ document: documentWithTabs(placeTabs) }, { scope: 'test' }],
  places: [
    async ({ app, page }, use) => {
      await app.signIn('mila')
      await use(new Places(page))
    },
    { auto: true },
  ],
})
