import { Image, Lightbox, type Style, Text, View } from '@app/kit'
import type { AnyRecord, AnyValue } from '@app/resources'
import type { CustomRendererProps, Element, Node, TNode } from '@native-html/render'
import { createContext, useContext } from 'react'
import { LoadingImageComponent } from './LoadingImageComponent'

type Props = CustomRendererProps<AnyValue>

/** Converts a length to pixels. A percentage refers to the text's width, and "auto" gives undefined. */
function pixelsOf(length: unknown, textWidth: number): number | undefined {
  const share = /^([\d.]+)%$/.exec(String(length))?.[1]
  return share ? (Number(share) / 100) * textWidth : typeof length === 'number' ? length : undefined
}

/** Returns the size that the HTML text sets for a picture. A style takes precedence over an attribute. */
function sizeOf(tnode: TNode, textWidth: number) {
  const style: Style = tnode.getNativeStyles()
  const [width, maxWidth] = [style.width, style.maxWidth].map(length => pixelsOf(length, textWidth))
  const [height, maxHeight] = [style.height, style.maxHeight].map(length => (typeof length === 'number' ? length : undefined))
  const { width: givenWidth, height: givenHeight } = tnode.attributes
  return { ...(width || height ? { width, height } : { width: givenWidth, height: givenHeight }), maxWidth, maxHeight }
}

const wholeScreen = { width: '100%', height: '100%', resizeMode: 'contain' }

/** A picture that opens in full size when pressed, unless it is part of a link or a line of text. */
function Picture({ tnode, src = tnode.attributes.src }: { tnode: TNode; src?: string }) {
  const { entry, contentWidth } = useContext(HtmlContext)
  if (!src) return null
  const { alt } = tnode.attributes
  const source = { uri: src }
  const picture = (
    <LoadingImageComponent
      {...{ source, alt, ...sizeOf(tnode, contentWidth) }}
      style={entry.lightboxImage}
      spinnerStyle={entry.spinnerPlaceholder}
    />
  )
  if (tnode.parent?.tagName === 'span' || isInLink(tnode)) return picture
  return (
    <Lightbox
      accessibilityRole="button"
      accessibilityLabel={alt || fileName(src)}
      renderOpen={() => <Image skipTransform source={source} alt={alt} styleName="preview" style={wholeScreen} />}
    >
      {picture}
    </Lightbox>
  )
}

/** Editors may put other elements between a link and its picture, such as `<figure>` or `<strong>`. */
const isInLink = ({ parent }: TNode): boolean => parent?.tagName === 'a' || Boolean(parent && isInLink(parent))

/** Returns the picture's file name, which screen readers read if there is no description. */
const fileName = (address: string) => (/^data:/i.test(address) ? undefined : address.split(/[?#]/)[0].split('/').pop())

function firstOf(nodes: Node[], matches: (element: Element) => boolean): Element | undefined {
  for (const node of nodes) {
    const element = node as Element
    if (matches(element)) return element
    const inside = element.children && firstOf(element.children, matches)
    if (inside) return inside
  }
  return undefined
}

/** Returns whether no earlier element in the text refers to the same attachment. */
function isFirstOfItsId({ domNode }: TNode): boolean {
  let root = domNode as AnyRecord
  while (root.parent) root = root.parent
  const { id } = (domNode as Element).attribs
  return firstOf(root.children, ({ name, attribs }) => name === 'attachment' && attribs.id === id) === domNode
}

/**
 * Shows a picture that is attached to the text's record. Skips the first occurrence of the lead picture, because the screen
 * already shows it above the text.
 */
function Attachment({ tnode }: Props) {
  const { attachments = [], leadId } = useContext(HtmlContext)
  const { id, type } = tnode.attributes
  if (type !== 'image' || !id) return null
  if (id === String(leadId) && isFirstOfItsId(tnode)) return null
  const src = attachments.find(attachment => String(attachment.id) === id)?.src
  return src ? <Picture tnode={tnode} src={src} /> : null
}

function Paragraph({ InternalRenderer, ...props }: Props) {
  const { customTagStyles } = useContext(HtmlContext)
  const { tnode, style, textProps } = props
  if (tnode.type !== 'text') return <InternalRenderer {...props} />
  return (
    <Text {...textProps} textBreakStrategy="simple" style={{ ...style, ...customTagStyles.p }}>
      {tnode.data}
    </Text>
  )
}

const ListItem = ({ InternalRenderer, ...props }: Props) => (
  <View style={{ marginBottom: 10 }}>
    <InternalRenderer {...props} />
  </View>
)

export const htmlRenderers = {
  img: ({ tnode }: Props) => <Picture tnode={tnode} />,
  attachment: Attachment,
  p: Paragraph,
  li: ListItem,
}

export interface HtmlDrawingProps {
  html: string
  contentWidth: number
  baseStyle: Style
  /** The theme's style entry for HTML texts. */
  entry: Style
  customTagStyles: Style
  allowUnderlinedLinks: boolean
  attachments?: { id: string | number; src: string }[]
  /** The attachment that the screen already shows above the text. */
  leadId?: string | number
  openLink: (href: string) => void
}

/** Passes the text's props to the renderers of single elements. */
export const HtmlContext = createContext({} as HtmlDrawingProps)
