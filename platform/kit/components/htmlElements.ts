import type { ComponentType } from 'react'

/** Drawings of elements that HTML knows nothing of, by tag. */
export const htmlElements = new Map<string, ComponentType<any>>()

/** Extensions register theirs while modules load, long before the HTML view itself is. */
export function registerHtmlElement(tag: string, component: ComponentType<any>): void {
  htmlElements.set(tag.toLowerCase(), component)
}
