export { preventStateRehydration } from './app/preventStateRehydration'
export { type AppState, isDispatchable, useDispatch, useSelector } from './app/state'
export { getStore } from './app/store'
