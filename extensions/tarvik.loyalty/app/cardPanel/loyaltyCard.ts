import type { AnyComponent } from '@app/kit'

let card: AnyComponent | undefined

/** Registers the component that draws the customer's card. Called by the extension that provides it. */
export const setLoyaltyCard = (component: AnyComponent): void => {
  card = component
}
export const getLoyaltyCard = (): AnyComponent | undefined => card
