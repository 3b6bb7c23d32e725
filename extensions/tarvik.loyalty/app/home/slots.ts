import type { ComponentType } from 'react'

let card: ComponentType<any> | undefined

/** The extension that brings the customer's card says here how it is drawn. */
export const setLoyaltyCard = (component: ComponentType<any>): void => {
  card = component
}
export const getLoyaltyCard = (): ComponentType<any> | undefined => card

let component: ComponentType<any> | null = null

/** A build may put one component of its own on the loyalty home. */
export const setLoyaltyComponent = (own: ComponentType<any>): void => {
  component = own
}
export const getLoyaltyComponent = (): ComponentType<any> | null => component
