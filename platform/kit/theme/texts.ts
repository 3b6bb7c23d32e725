import { include } from '../style/merge'
import type { Entries } from '../style/mergeTheme'
import { getFontStyles } from '../style/textStyle'
import { themeColour, themeFont, variable } from '../style/variables'

const look = (name: string, fontSize: number) => () => ({
  [include]: ['commonVariants', 'guttersMargin'],
  color: variable(`${name}.color`) ?? '#222222',
  fontSize: variable(`${name}.fontSize`) ?? fontSize,
  '.h-center': { textAlign: 'center' },
  '.center': { textAlign: 'center' },
  '.bold-font': getFontStyles(variable(`${name}.fontFamily`), '700'),
  '.regular': { fontWeight: 'normal' },
  '.bright': { color: themeColour('imageOverlayTextColor') },
})

const spaced = (name: string, fontSize: number) => ({
  ...themeFont(name, fontSize),
  marginVertical: variable('smallGutter'),
})

export const textEntries = {
  'brivola.ui.Text': look('text', 15),
  'brivola.ui.Heading': look('heading', 30),
  'brivola.ui.Title': look('title', 18),
  'brivola.ui.Subtitle': look('subtitle', 15),
  'brivola.ui.Caption': look('caption', 14),
  'brivola.ui.Html': () => ({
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
  }),
} satisfies Entries
