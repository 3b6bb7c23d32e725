import type { Brightness } from './dev'

export type { Brightness } from './dev'

/** No page makes a screen brighter: the value stands at the root element, where journeys look for it. */
export const brightness: Brightness = {
  get: async () => Number(document.documentElement.dataset.brightness ?? -1),
  set: async value => {
    document.documentElement.dataset.brightness = String(value)
  },
}
