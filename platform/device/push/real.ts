export { noPlayServices as playServices, noPush as push } from './unavailable'
