import { addControl } from '@app/device/dev'

/** The system's own question for a rating of the app. `request` answers whether it was carried out. */
export type StoreReview = { isAvailable(): Promise<boolean>; request(): Promise<boolean> }

/** `answer`: whether the question was carried out, where no browser can show one. */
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
