import { lazyPart } from '@app/framework/screens/lazyScreen'
import type { ComponentType } from 'react'
import type { HtmlProps } from './HtmlView'

/** Draws a text that a server sent as HTML. What draws it is loaded with the first such text. */
export const Html = lazyPart<HtmlProps>(async () => (await import('../htmlLibrary')).HtmlView)

/** Drawings of elements that HTML knows nothing of, by tag. */
export const htmlElements = new Map<string, ComponentType<any>>()

/** Extensions register theirs while modules load, long before the HTML view itself is. */
export function registerHtmlElement(tag: string, component: ComponentType<any>): void {
  htmlElements.set(tag.toLowerCase(), component)
}
