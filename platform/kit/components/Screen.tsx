import { container } from './container'

export const Screen = container('brivola.ui.Screen')
