import type { Locator } from '@playwright/test'
import { test as base, type Page } from '../app'

export { expect } from '../app'

interface Fixtures {
  /** Sections of the component page; without any it shows all. */
  sections: string
  /** The page that shows every component stands in for the screens that use them. */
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

/** Types a whole text at once, as a paste does, whatever its length. */
export const paste = (field: Locator, text: string) =>
  field.evaluate((element, value) => {
    const prototype = Object.getPrototypeOf(element)
    Object.getOwnPropertyDescriptor(prototype, 'value')?.set?.call(element, value)
    element.dispatchEvent(new Event('input', { bubbles: true }))
  }, text)
