import { entry, readOne, type State } from '@app/resources'
import type { Banner } from '../slides/bannerSize'
import type { NetInfoStatus } from './actions'

const slice = (state: State) => state['tarvik.vrelmont']

export const getNetInfoStatus = (state: State): NetInfoStatus | null => slice(state).netInfoStatus
/** The app only counts as online if this is `true`. */
export const getIsInternetAvailable = (state: State): boolean | null | undefined => getNetInfoStatus(state)?.isInternetAvailable
export const getCongratsModalData = (state: State): object | null => slice(state).congratsModal
export const getBannerByKey = (state: State, key: string): Banner => readOne(entry(slice(state).bannerCollection, key), state)
