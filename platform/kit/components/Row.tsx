import { container } from './container'
import { rowByDefault } from './direction'

export const Row = container('brivola.ui.Row', rowByDefault)
