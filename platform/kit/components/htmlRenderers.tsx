import {
  type CustomRendererProps,
  type CustomTagRendererRecord,
  defaultHTMLElementModels,
  HTMLContentModel,
  HTMLElementModel,
} from '@native-html/render'
import { createContext, type ReactNode, useContext } from 'react'
import type { Style } from '../style/merge'
import { htmlElements } from './htmlElements'

export interface HtmlElement {
  tag: string
  attributes: Record<string, string>
}

/** Nothing returned: the element is drawn as usual. `null`: it is left out. */
export type RenderElement = (element: HtmlElement, style: Style, renderElement: () => ReactNode) => ReactNode | undefined

export const HtmlDrawing = createContext<{ style: Style; renderElement?: RenderElement }>({ style: {} })

function Element(props: CustomRendererProps<any>) {
  const { style, renderElement } = useContext(HtmlDrawing)
  const { InternalRenderer, tnode } = props
  const element: HtmlElement = { tag: tnode.tagName ?? '', attributes: { ...tnode.attributes } }
  const elementStyle = style[element.tag] ?? {}
  const drawAsUsual = () => <InternalRenderer {...props} />

  const own = renderElement?.(element, elementStyle, drawAsUsual)
  if (own !== undefined) return own
  const Registered = htmlElements.get(element.tag)
  return Registered ? <Registered element={element} style={elementStyle} renderElement={drawAsUsual} /> : drawAsUsual()
}

/** The elements that extensions registered, which HTML itself does not know. */
export function ownElementModels() {
  const model = (tagName: string) =>
    HTMLElementModel.fromCustomModel({ tagName, contentModel: HTMLContentModel.block, isOpaque: true })
  return Object.fromEntries([...htmlElements.keys()].map(tag => [tag, model(tag)]))
}

/** Every element passes here, so that a screen can draw any of them itself. */
export function elementRenderers(): CustomTagRendererRecord {
  return Object.fromEntries([...Object.keys(defaultHTMLElementModels), ...htmlElements.keys()].map(tag => [tag, Element]))
}
