import { container } from './container'

export const Tile = container('brivola.ui.Tile')
