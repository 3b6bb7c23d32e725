import { registerModels } from './app/models/models'

export { reducer } from './app/models/models'
export const appDidMount = registerModels
