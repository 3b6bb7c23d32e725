/** The system's own question for a rating of the app. `request` answers whether it was carried out. */
export type StoreReview = { isAvailable(): Promise<boolean>; request(): Promise<boolean> }
