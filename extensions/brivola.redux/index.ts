export { preventStateRehydration } from './app/preventStateRehydration'
export { isDispatchable, useDispatch, useSelector } from './app/state'
export { getStore } from './app/store'
