import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const textEntries = (): Style => ({
  'brivola.ui.Text': text('text', 15),
  'brivola.ui.Heading': text('heading', 30),
  'brivola.ui.Title': text('title', 18),
  'brivola.ui.Subtitle': text('subtitle', 15),
  'brivola.ui.Caption': text('caption', 14),
})

function text(record: string, fontSize: number): Style {
  return {
    [include]: ['commonVariants', 'guttersMargin'],
    color: variable(`${record}.color`) ?? '#222222',
    fontSize: variable(`${record}.fontSize`) ?? fontSize,
    '.h-center': { textAlign: 'center' },
    '.center': { textAlign: 'center' },
    '.regular': { fontWeight: 'normal' },
    '.bright': { color: variable('imageOverlayTextColor') ?? '#FFFFFF' },
  }
}
