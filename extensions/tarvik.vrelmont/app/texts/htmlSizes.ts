type Attributes = Record<string, string>

/** Pairs of name and value; what has no value, or one with a colon in it, is no declaration here. */
function declarations(style: string): Map<string, string> {
  const pairs = style.split(';').map(piece => piece.split(':').map(part => part.trim()))
  return new Map(pairs.filter(pair => pair.length === 2) as [string, string][])
}

const positive = (value?: string) => {
  const number = Number(value)
  return Number.isFinite(number) && number > 0 ? number : undefined
}

/** Shrinks what is wider than the text, in its proportions. Sizes that are no numbers ("100%") stay as they are. */
function fitSize({ width, height }: Attributes, contentWidth: number): Attributes {
  const given = positive(width)
  if (!given) return {}
  const fitted = Math.min(given, contentWidth)
  const ownHeight = positive(height)
  return { width: String(fitted), ...(ownHeight && { height: String(Math.round((fitted * ownHeight) / given)) }) }
}

/** What an element's attributes become before it is drawn: editors leave empty declarations and the sizes of large screens. */
export function fitAttributes(attributes: Attributes, contentWidth: number): Attributes {
  const style = (attributes.style ?? '').trim()
  if (!style && !attributes.width) return attributes
  const all = [...declarations(style)]
  const filled = all.filter(([, value]) => value)
  if (filled.length === all.length && !attributes.width) return attributes
  return {
    ...attributes,
    ...(style && { style: filled.map(([name, value]) => `${name}:${value};`).join('') }),
    ...fitSize(attributes, contentWidth),
  }
}
