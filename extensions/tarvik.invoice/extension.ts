import './app/register'

export { screens } from './app/screens'
export { appDidMount, fetchArchivedReceipts, getArchivedReceipts, reducer } from './app/state'
export { brivola } from './app/texts'
