import { fontFamily, fontStyle, fontWeight } from '../style/fonts'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const htmlEntries = (): Style => {
  const spaced = (record: string, fontSize: number) => ({ ...font(record, fontSize), marginVertical: variable('smallGutter') })
  return {
    'brivola.ui.Html': {
      ...font('text', 15),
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

function font(record: string, size: number): Style {
  const { color = '#222222', fontSize = size, fontFamily: family, fontWeight: weight, fontStyle: style } = variable(record) ?? {}
  return {
    color,
    fontSize,
    fontFamily: fontFamily(family, weight, style),
    fontWeight: fontWeight(weight),
    fontStyle: fontStyle(style),
  }
}
