import type { AnyComponent } from '@app/kit'

let card: AnyComponent | undefined

/** Registers the component that draws the customer's card. Called by the extension that provides it. */
export const setLoyaltyCard = (component: AnyComponent): void => {
  card = component
}
export const getLoyaltyCard = (): AnyComponent | undefined => card

let component: AnyComponent | null = null

/** Registers a client's own component for the home. Most builds have none. */
export const setLoyaltyComponent = (own: AnyComponent): void => {
  component = own
}
export const getLoyaltyComponent = (): AnyComponent | null => component
