import type { Locator } from '@playwright/test'
import { test as base, type Page } from '../app'

export { expect } from '../app'

interface Fixtures {
  /** The components to show on the page, separated by commas. By default, it shows all. */
  sections: string
  /** A test page that shows the components themselves, instead of the screens that use them. */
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

/** Enters a text at once, as pasting does. Typing a long text would take too long. */
export const paste = (field: Locator, text: string) =>
  field.evaluate((element, value) => {
    const prototype = Object.getPrototypeOf(element)
    Object.getOwnPropertyDescriptor(prototype, 'value')?.set?.call(element, value)
    element.dispatchEvent(new Event('input', { bubbles: true }))
  }, text)
