import type { Locator } from '@playwright/test'
import { test as base, type Page } from '../app'

export { expect } from '../app'

interface Fixtures {
  /** The components to show on the page, separated by commas. If empty, the page shows all. */
  sections: string
  /** A test page that shows single components instead of the app's screens. */
  components: Page
}

export const test = base.extend<Fixtures>({
  sections: ['', { option: true }],
  components: async ({ app, page, sections }, use) => {
    await app.signIn('mila')
    await app.open(`/?components=${sections}`)
    await use(page)
  },
})

/** Enters the whole text at once, like pasting, because typing a long text would take too long. */
export const paste = (field: Locator, text: string) =>
  field.evaluate((element, value) => {
    const prototype = Object.getPrototypeOf(element)
    Object.getOwnPropertyDescriptor(prototype, 'value')?.set?.call(element, value)
    element.dispatchEvent(new Event('input', { bubbles: true }))
  }, text)
