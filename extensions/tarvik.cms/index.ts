import { registerModels } from './app/models'

export { fetchCmsModel, getCmsModel, reducer } from './app/models'
export { screens } from './app/screens'
export { brivola } from './app/texts'
export const appDidMount = registerModels
