import { AppInitQueue } from 'brivola.application/app/state/AppInitQueue'
import { ext } from './app/names'

export { screens } from './app/screens'
export { appDidMount, appWillMount, renderProvider } from './app/start/lifecycle'
export { reducer } from './app/state/reducer'
export { brivola } from './app/texts'

AppInitQueue.addExtension(ext())
