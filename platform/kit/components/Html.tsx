import type { HtmlProps } from './HtmlView'
import { lazyPart } from './lazyPart'

/** Draws a text that a server sent as HTML. What draws it is loaded with the first such text. */
export const Html = lazyPart<HtmlProps>(async () => (await import('../htmlLibrary')).HtmlView)
