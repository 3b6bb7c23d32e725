export { fetchCmsModel, getCmsModel } from './app/models/models'
