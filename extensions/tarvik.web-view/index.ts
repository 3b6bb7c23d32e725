export { validateParameters } from './app/bridge/validateParameters'
