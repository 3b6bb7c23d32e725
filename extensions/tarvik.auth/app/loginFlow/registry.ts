import type { ComponentType } from 'react'

/**
 * What the screens of the login can hold, by the names that their configuration uses. The app's own components come with the
 * first of these screens; an entry that another extension has made before stays.
 */
export const loginFlowComponentRegistry: Record<string, ComponentType<any>> = Object.create(null)

export function registerLoginFlowComponent(name: string, component: ComponentType<any>): void {
  loginFlowComponentRegistry[name] = component
}
