import { container } from './container'

/** A line, a gap or a band between things; see its style names. */
export const Divider = container('brivola.ui.Divider', () => '')
