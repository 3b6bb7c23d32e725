import { addControl } from '@app/device/dev'

/** The system's dialog that asks for a rating of the app. `request` returns whether it was shown. */
export type StoreReview = { isAvailable(): Promise<boolean>; request(): Promise<boolean> }

/** In unit tests, `request` returns `answer`. In browsers, it shows a dialog instead. */
type StoreReviewControl = { available: boolean; answer: boolean }

declare module '@app/device/dev' {
  interface Dev {
    storeReview: StoreReviewControl
  }
}

const control = addControl('storeReview', () => ({ available: true, answer: true }))

export const storeReview: StoreReview = {
  isAvailable: async () => control.available,
  request: async () => globalThis.confirm?.('Rate this app in the store?') ?? control.answer,
}
