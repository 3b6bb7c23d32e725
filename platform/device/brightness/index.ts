import type { Brightness } from './dev'

export type { Brightness } from './dev'

/** Has no effect in browsers. The value is only stored on the page's root element, so that end-to-end tests can check it. */
export const brightness: Brightness = {
  get: async () => Number(document.documentElement.dataset.brightness ?? -1),
  set: async value => {
    document.documentElement.dataset.brightness = String(value)
  },
}
