import type { AnyComponent } from '@app/kit'

let card: AnyComponent | undefined

/** Registers the component that draws the customer's card. Called by the extension that provides it. */
export const setLoyaltyCard = (component: AnyComponent): void => {
  card = component
}
export const getLoyaltyCard = (): AnyComponent | undefined => card

let component: AnyComponent | null = null

/** Registers an additional component for the home screen. Only a few clients have one. */
export const setLoyaltyComponent = (newComponent: AnyComponent): void => {
  component = newComponent
}
export const getLoyaltyComponent = (): AnyComponent | null => component
