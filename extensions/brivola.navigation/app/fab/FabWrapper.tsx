import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { DashboardFab } from './DashboardFab'
import { DraftModeFab } from './DraftModeFab'

/** The staff's button over the main navigation. In draft mode it shows to everyone on this device. */
export const FabWrapper = () =>
  configUpdateService.isEnabled() && configUpdateService.isDraftEnabled ? <DraftModeFab /> : <DashboardFab />
