import { Caption, getFontStyles, Heading, type Style, Subtitle, Text, Title, View } from '@app/kit'
import type { ComponentProps } from 'react'

const elements = new Map([
  ['TEXT', Text],
  ['HEADING', Heading],
  ['TITLE', Title],
  ['SUBTITLE', Subtitle],
  ['CAPTION', Caption],
])

export type TextComponentProps = Omit<ComponentProps<typeof Text>, 'style'> & {
  text?: string
  /** "HEADING", "TITLE", "SUBTITLE" or "CAPTION". Without a type, plain text. */
  type?: string
  style?: { container?: object; text?: Style }
  renderWithEmptyText?: boolean
}

/** A text in a box. Configured screens and cards describe their texts with these props. */
export function TextComponent({ text, type, style, renderWithEmptyText, testID, ...props }: TextComponentProps) {
  if (!text && !renderWithEmptyText) return null
  const name = typeof type === 'string' ? type.toUpperCase() : 'TEXT'
  const Element = elements.get(name)
  if (!Element) {
    console.log(`Component could not be resovled usgin type ${name}. Type must be one of ${[...elements.keys()].join()}`)
    return null
  }
  const { fontFamily, fontWeight } = style?.text ?? {}
  return (
    <View style={style?.container}>
      <Element {...props} testID={testID || undefined} style={{ ...style?.text, ...getFontStyles(fontFamily, fontWeight) }}>
        {text}
      </Element>
    </View>
  )
}
