import { lazyPart } from '@app/framework/screens/lazyScreen'
import type { ComponentType } from 'react'
import type { HtmlProps } from './HtmlView'

/** Shows HTML from a server. Loads the HTML library when it is first used. */
export const Html = lazyPart<HtmlProps>(async () => (await import('../htmlLibrary')).HtmlView)

/** Components that extensions have registered for their own HTML elements, by tag. */
export const htmlElements = new Map<string, ComponentType<any>>()

/** Registers a component for an HTML element. Extensions can call this at startup, because it doesn't load the HTML library. */
export function registerHtmlElement(tag: string, component: ComponentType<any>): void {
  htmlElements.set(tag.toLowerCase(), component)
}
