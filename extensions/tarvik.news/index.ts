// What the framework collects, and what others find with `getExtension` while the app runs.
export { screens } from './app/screens'
export { reducer } from './app/state'
export { brivola } from './app/texts'
