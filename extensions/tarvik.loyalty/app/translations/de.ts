import { dashboardFab } from './dashboardFab.de'
import type { en } from './en'

export const de: Pick<typeof en, 'defaultPointNameSingular' | 'defaultPointNamePlural' | 'dashboardFab'> = {
  defaultPointNameSingular: 'Punkt',
  defaultPointNamePlural: 'Punkte',
  dashboardFab,
}
