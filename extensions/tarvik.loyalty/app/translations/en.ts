import { dashboardFab } from './dashboardFab.en'

export const en = {
  defaultPointNameSingular: 'Point',
  defaultPointNamePlural: 'Points',
  dashboardFab,
}
