import { registerModels } from './app/models'

export { fetchCmsModel, getCmsModel } from 'tarvik.vrelmont/app/lists/cmsModel'
export { reducer } from './app/models'
export { screens } from './app/screens'
export { brivola } from './app/texts'
export const appDidMount = registerModels
