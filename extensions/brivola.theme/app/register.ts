import { AppInitQueue } from 'brivola.application/app/state/AppInitQueue'
import { ext } from './names'

AppInitQueue.addExtension(ext())
