import type { AnyComponent } from '@app/kit'

/**
 * The components that screens of the configured login can contain, by their names in the configuration. The app's own components
 * are added when the first of these screens loads. They don't replace components that another extension has already registered.
 */
export const loginFlowComponentRegistry: Record<string, AnyComponent> = Object.create(null)

export function registerLoginFlowComponent(name: string, component: AnyComponent): void {
  loginFlowComponentRegistry[name] = component
}
