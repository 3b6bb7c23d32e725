// What the framework collects and what other extensions may use.
export { preventStateRehydration } from './app/preventStateRehydration'
export { renderProvider } from './app/StoreProvider'
export { type AppState, isDispatchable, useDispatch, useSelector } from './app/state'
export { appWillMount, getStore } from './app/store'
