import { lazyPart } from '@app/framework'
import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { isUserManager } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'

const buttons = () => import('./buttons')
const DraftModeFab = lazyPart(async () => (await buttons()).DraftModeFab)
const DashboardFab = lazyPart(async () => (await buttons()).DashboardFab)

const offersDashboard = (state: State) => isUserManager(state) && !getVrelSettings(state, 'application')?.hide_dashboard_fab_menu

/**
 * Shows a round button for the client's staff above the main navigation. In draft mode, when the app shows an unpublished
 * configuration, everybody sees another button instead, which ends that mode.
 */
export function FabWrapper() {
  const isForStaff = useSelector(offersDashboard)
  if (configUpdateService.isEnabled() && configUpdateService.isDraftEnabled) return <DraftModeFab />
  return isForStaff ? <DashboardFab /> : null
}
