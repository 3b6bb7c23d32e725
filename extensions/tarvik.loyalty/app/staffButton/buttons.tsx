import { Icon } from '@app/kit'
import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { restartApp } from 'brivola.application/app/restart/restartApp'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { t } from '../texts'
import { ENABLE_DRAFT_MODE, FabIcon, getActions, openDashboardView } from './dashboardActions'
import { FloatingActions, useActionColors, vrelmontColors } from './FloatingActions'

const offersWallet = (state: State) => Object.keys(getVrelSettings(state, 'digital-wallet') ?? {}).length > 0

/** The staff's button. Most of its actions open the client's dashboard, a web page. */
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

const EXIT = 'exit-draft-mode'

/** Shown in draft mode, when the app shows an unpublished configuration. Its actions load the latest draft, or end draft mode. */
export function DraftModeFab() {
  const colors = useActionColors()
  if (!configUpdateService.isEnabled() || !configUpdateService.isDraftEnabled) return null

  const icon = (name: string) => <Icon name={name} width={24} height={24} color={colors.tintColor} />
  const actions = [
    { ...colors, position: 1, name: EXIT, text: t('dashboardFab.closeDraftMode'), icon: icon('preview-off') },
    { ...colors, position: 2, name: 'refresh-app', text: t('dashboardFab.reload'), icon: icon('sync') },
  ]
  return (
    <FloatingActions
      actions={actions}
      icon={<Icon name="preview" width={40} height={40} color={vrelmontColors.tintColor} />}
      onPressItem={name => (name === EXIT ? configUpdateService.disableDraftMode() : restartApp())}
    />
  )
}
