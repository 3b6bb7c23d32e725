import { lazyPart } from '@app/framework/screens/lazyScreen'
import type { ComponentType } from 'react'
import type { HtmlProps } from './HtmlView'

/** Shows HTML from a server. Loads the HTML library when it is first used. */
export const Html = lazyPart<HtmlProps>(async () => (await import('../htmlLibrary')).HtmlView)

/** Components for custom elements, by tag. */
export const htmlElements = new Map<string, ComponentType<any>>()

/** Extensions register components while their modules load, long before the HTML library does. */
export function registerHtmlElement(tag: string, component: ComponentType<any>): void {
  htmlElements.set(tag.toLowerCase(), component)
}
