export { fetchCmsModel, getCmsModel } from './app/models'
