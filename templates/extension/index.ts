// What the framework collects, and what others find with `getExtension` while the app runs.
export { reducer, registerEntries as appDidMount } from './app/entries/entries'
export { screens } from './app/screens'
export { brivola } from './app/texts'
