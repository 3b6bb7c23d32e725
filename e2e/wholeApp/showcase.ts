import { folders, leaves } from '../../dev/api/features/configuration/documents/showcase'
import { expect, type Page } from '../app'

/** All screens in the sample configuration "showcase", each with its tab and the title of its menu entry. */
export const screens = folders.flatMap(({ attributes, relationships }) =>
  relationships.children.data.map(({ id }) => ({
    tab: attributes.title,
    title: leaves.find(leaf => leaf.id === id)!.attributes.title,
  })),
)

/** Finds an entry on the open tab. */
export const entryOf = (page: Page, title: string) =>
  page.getByRole('button', { name: title, exact: true }).filter({ visible: true }).last()

export async function openEntry(page: Page, title: string) {
  await page.getByRole('tab', { name: screens.find(screen => screen.title === title)!.tab }).click()
  await entryOf(page, title).click()
}

/** Waits until no spinner is visible. */
export async function settle(page: Page) {
  await expect(page.getByRole('progressbar', { name: 'Wird geladen' }).filter({ visible: true })).toHaveCount(0)
}
