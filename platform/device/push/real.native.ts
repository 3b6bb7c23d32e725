import { hasFirebase } from '@app/device/firebase'
import type { PlayServices, Push } from './dev'
import { noPlayServices, noPush } from './unavailable'

export const push: Push = hasFirebase() ? require('./sdk').push : noPush
export const playServices: PlayServices = hasFirebase() ? require('./sdk').playServices : noPlayServices
