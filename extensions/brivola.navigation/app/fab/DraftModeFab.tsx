import { Icon } from '@app/kit'
import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { restartApp } from 'brivola.application/app/restart/restartApp'
import { t as loyaltyText } from 'tarvik.loyalty/app/texts'
import { FloatingActions } from './FloatingActions'
import { useActionColors, vrelmontColors } from './fabLook'

const EXIT = 'exit-draft-mode'

/** Leaves draft mode, or loads the latest draft. */
export function DraftModeFab() {
  const colors = useActionColors()
  if (!configUpdateService.isEnabled() || !configUpdateService.isDraftEnabled) return null

  const icon = (name: string) => <Icon name={name} width={24} height={24} color={colors.tintColor} />
  const actions = [
    { ...colors, position: 1, name: EXIT, text: loyaltyText('dashboardFab.closeDraftMode'), icon: icon('preview-off') },
    { ...colors, position: 2, name: 'refresh-app', text: loyaltyText('dashboardFab.reload'), icon: icon('sync') },
  ]
  return (
    <FloatingActions
      actions={actions}
      icon={<Icon name="preview" width={40} height={40} color={vrelmontColors.tintColor} />}
      onPressItem={name => (name === EXIT ? configUpdateService.disableDraftMode() : restartApp())}
    />
  )
}
