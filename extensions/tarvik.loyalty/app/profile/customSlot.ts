import type { ComponentType } from 'react'

let component: ComponentType<any> | null = null

/** A build may put one component of its own on the loyalty home. */
export const setLoyaltyComponent = (own: ComponentType<any>): void => {
  component = own
}
export const getLoyaltyComponent = (): ComponentType<any> | null => component
