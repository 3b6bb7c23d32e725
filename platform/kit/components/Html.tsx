import { lazyPart } from '@app/framework/screens/lazyScreen'
import type { ComponentType } from 'react'
import type { Style } from '../style/merge'
import { themeFont, variable } from '../style/variables'
import type { HtmlProps } from './HtmlView'

/** Draws a text that a server sent as HTML. What draws it is loaded with the first such text. */
export const Html = lazyPart<HtmlProps>(async () => (await import('../htmlLibrary')).HtmlView)

/** Drawings of elements that HTML knows nothing of, by tag. */
export const htmlElements = new Map<string, ComponentType<any>>()

/** Extensions register theirs while modules load, long before the HTML view itself is. */
export function registerHtmlElement(tag: string, component: ComponentType<any>): void {
  htmlElements.set(tag.toLowerCase(), component)
}

export const htmlEntries = (): Style => {
  const spaced = (record: string, fontSize: number) => ({
    ...themeFont(record, fontSize),
    marginVertical: variable('smallGutter'),
  })
  return {
    'brivola.ui.Html': {
      ...themeFont('text', 15),
      h1: spaced('heading', 30),
      h2: spaced('title', 18),
      h3: spaced('subtitle', 15),
      h4: spaced('caption', 14),
      p: { marginVertical: variable('smallGutter') },
      ul: { marginVertical: variable('smallGutter') },
      ol: { marginVertical: variable('smallGutter') },
      a: { text: { color: variable('links.color') ?? variable('featuredColor') ?? '#1A5FB4' } },
      'bv-attachment': {
        image: { width: '100%', aspectRatio: 16 / 9, resizeMode: 'contain' },
        gallery: { container: { height: 200 } },
        video: { container: { width: '100%' } },
      },
    },
  }
}
