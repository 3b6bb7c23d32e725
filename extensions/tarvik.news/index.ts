// The framework collects these exports. Other extensions find them with `getExtension`.
export { screens } from './app/screens'
export { reducer } from './app/state'
export { brivola } from './app/texts'
