import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { ENABLE_DRAFT_MODE, getActions } from './dashboardActions'
import { FabIcon } from './FabIcons'
import { FloatingActions } from './FloatingActions'
import { useActionColors } from './fabLook'
import { openDashboardView } from './openDashboardView'

const offersWallet = (state: any) => Object.keys(getVrelSettings(state, 'digital-wallet') ?? {}).length > 0

/** Opens the client's dashboard. */
export function DashboardFab() {
  const hasWallet = useSelector(offersWallet)
  const { color, tintColor } = useActionColors()
  const actions = useMemo(() => getActions(color, tintColor, hasWallet), [color, tintColor, hasWallet])

  const handlePress = (name: string) => {
    if (name === ENABLE_DRAFT_MODE) configUpdateService.enableDraftMode()
    else openDashboardView(actions.find(action => action.name === name)?.path)
  }
  return <FloatingActions actions={actions} icon={<FabIcon />} onPressItem={handlePress} />
}
