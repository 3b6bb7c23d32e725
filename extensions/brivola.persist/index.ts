export { flushStore, purgeStore } from './app/persistence'
