// The framework collects these exports. Other extensions find them with `getExtension`.
export { reducer, registerEntries as appDidMount } from './app/entries/entries'
export { screens } from './app/screens'
export { brivola } from './app/texts'
