import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { t as loyaltyText } from 'tarvik.loyalty/app/texts'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { FabListIcon } from './FabIcons'
import type { FloatingAction } from './FloatingActions'

export const ENABLE_DRAFT_MODE = 'draft-mode'

export interface DashboardAction extends FloatingAction {
  /** Where the dashboard opens; without it, at its start. */
  path?: string
}

/** What staff can do, in the order of the list. */
export function getActions(color: string, tintColor: string, hasWallet: boolean): DashboardAction[] {
  const colors = { color, tintColor }
  const icon = (name: string) => <FabListIcon name={name} {...colors} />
  const actions: DashboardAction[] = [
    { ...colors, position: 1, name: 'dashboard', text: loyaltyText('dashboardFab.dashboard'), icon: icon('dashboard') },
    {
      ...colors,
      position: 2,
      name: 'campaign',
      text: loyaltyText('dashboardFab.push'),
      icon: icon('message'),
      path: '/campaigns',
    },
    { ...colors, position: 3, name: 'reward', text: loyaltyText('dashboardFab.reward'), icon: icon('giftbox'), path: '/reward' },
  ]
  if (hasWallet) {
    actions.push({
      ...colors,
      position: 4,
      name: 'digitalWallet',
      text: loyaltyText('dashboardFab.digitalWallet'),
      icon: <VrelIcon iconName="coupon_scan" defaultIcon="take-a-photo" color={tintColor} />,
      path: '/v2/digital-wallet',
    })
  }
  if (configUpdateService.isEnabled() && !configUpdateService.isDraftEnabled) {
    actions.push({
      ...colors,
      position: 5,
      name: ENABLE_DRAFT_MODE,
      text: loyaltyText('dashboardFab.enableDraftMode'),
      icon: <FabListIcon name="preview" color={tintColor} tintColor={tintColor} />,
    })
  }
  return actions
}
