import type { AnyComponent } from '@app/kit'

let component: AnyComponent | null = null

/** Registers an additional component for the home screen. Only a few clients have one. */
export const setLoyaltyComponent = (newComponent: AnyComponent): void => {
  component = newComponent
}
export const getLoyaltyComponent = (): AnyComponent | null => component
