import { dashboardFab } from './dashboardFab.de'
import type { en } from './en'

export const de: typeof en = {
  defaultPointNameSingular: 'Punkt',
  defaultPointNamePlural: 'Punkte',
  dashboardFab,
}
