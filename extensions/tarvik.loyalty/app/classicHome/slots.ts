import type { AnyComponent } from '@app/kit'

let card: AnyComponent | undefined

/** The extension that brings the customer's card says here how it is drawn. */
export const setLoyaltyCard = (component: AnyComponent): void => {
  card = component
}
export const getLoyaltyCard = (): AnyComponent | undefined => card

let component: AnyComponent | null = null

/** A build may put one component of its own on the loyalty home. */
export const setLoyaltyComponent = (own: AnyComponent): void => {
  component = own
}
export const getLoyaltyComponent = (): AnyComponent | null => component
