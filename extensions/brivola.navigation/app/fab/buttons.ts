// One file to load: what both draw with is in no other.
export { DashboardFab } from './DashboardFab'
export { DraftModeFab } from './DraftModeFab'
