import { container } from './container'

export const Card = container('brivola.ui.Card')
