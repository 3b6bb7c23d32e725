import { registerModels } from './app/models/models'

export { fetchCmsModel, getCmsModel, reducer } from './app/models/models'

export const appDidMount = registerModels
