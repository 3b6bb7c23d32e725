import type { ComponentType } from 'react'

/** What clients can put on their screens, by the names that their settings use. */
export const genericComponents: Record<string, ComponentType<any>> = {}

/** A later component replaces one of the same name. */
export function registerGenericTreeComponent(name: string, component: ComponentType<any>): void {
  genericComponents[name] = component
}
