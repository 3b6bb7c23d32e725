import type { Brightness } from './dev'

export type { Brightness } from './dev'

/** Web pages can't change the brightness. The value is stored on the root element, so that browser journeys can check it. */
export const brightness: Brightness = {
  get: async () => Number(document.documentElement.dataset.brightness ?? -1),
  set: async value => {
    document.documentElement.dataset.brightness = String(value)
  },
}
