// For the framework
export { screens } from './app/screens'
