import { container } from './container'

export const Overlay = container('brivola.ui.Overlay')
