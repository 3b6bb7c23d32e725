export { screens } from './app/screens'
