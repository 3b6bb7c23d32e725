import type { Style } from '../style/merge'

export const textEntries = (): Style => ({
  'brivola.ui.Text': {},
  'brivola.ui.Heading': {},
  'brivola.ui.Title': {},
  'brivola.ui.Subtitle': {},
  'brivola.ui.Caption': {},
})
