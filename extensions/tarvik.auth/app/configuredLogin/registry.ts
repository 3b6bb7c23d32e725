import type { AnyComponent } from '@app/kit'

/**
 * What the screens of the login can hold, by the names that their configuration uses. The app's own components come with the
 * first of these screens; an entry that another extension has made before stays.
 */
export const loginFlowComponentRegistry: Record<string, AnyComponent> = Object.create(null)

export function registerLoginFlowComponent(name: string, component: AnyComponent): void {
  loginFlowComponentRegistry[name] = component
}
