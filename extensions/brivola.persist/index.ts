// What the framework collects and what other extensions may use.
export { appWillMount, appWillUnmount, enhancers, flushStore, middleware, purgeStore } from './app/persistence'
