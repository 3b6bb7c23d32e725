import { Icon, Image } from '@app/kit'
import { DASHBOARD_BASE_URL, getClientId } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { getStore } from 'brivola.redux/app/store'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { DASHBOARD_TOKEN } from 'tarvik.vrelmont/app/links/placeholders'
import makersSign from '../assets/images/makers-sign.png'
import { t } from '../texts'
import type { FloatingAction } from './FloatingActions'

/** The logo on the round button for the client's staff, while its list of actions is closed. */
export const FabIcon = () => <Image source={makersSign} style={{ width: 40, height: 40 }} />

interface FabListIconProps {
  name: string
  color: string
  tintColor: string
}

/** Line width of the icons. A hairline would be nearly invisible on screens with a high resolution. */
const THIN_LINE = 1

export const FabListIcon = ({ name, color, tintColor }: FabListIconProps) => (
  <Icon name={name} width={24} height={24} strokeWidth={THIN_LINE} color={tintColor} style={{ color }} />
)

/**
 * Returns the address of the client's dashboard. It contains a placeholder, which the web view replaces with the user's own token
 * to sign them in.
 */
function dashboardAddress(path?: string): string {
  const login = `token=${DASHBOARD_TOKEN}&clientid=${encodeURIComponent(getClientId())}`
  const address = `${DASHBOARD_BASE_URL}/#/login-token?${login}&utm_source=inappview&utm_medium=fab`
  return path ? `${address}&redirect=${path}` : address
}

/** Opens the client's dashboard inside the app. */
export function openDashboardView(path?: string, params: Record<string, unknown> = {}) {
  const state = getStore().getState()
  const page = markAsFromSettings({
    url: dashboardAddress(path),
    showNavigationToolbar: true,
    mainWebsiteUrl: `${DASHBOARD_BASE_URL}/#/`,
    requireCameraPermission: getVrelSettings(state, 'application')?.require_camera_permission_for_dashboard ?? false,
    ...params,
  })
  navigateToWebviewScreen(page)
}

export const ENABLE_DRAFT_MODE = 'draft-mode'

interface DashboardAction extends FloatingAction {
  /** The page of the dashboard that the action opens. If undefined, opens the first page. */
  path?: string
}

/** Returns the actions of the staff's button, in the order in which they are listed. */
export function getActions(color: string, tintColor: string, hasWallet: boolean): DashboardAction[] {
  const colors = { color, tintColor }
  const icon = (name: string) => <FabListIcon name={name} {...colors} />
  const actions: DashboardAction[] = [
    { ...colors, position: 1, name: 'dashboard', text: t('dashboardFab.dashboard'), icon: icon('dashboard') },
    {
      ...colors,
      position: 2,
      name: 'campaign',
      text: t('dashboardFab.push'),
      icon: icon('message'),
      path: '/campaigns',
    },
    { ...colors, position: 3, name: 'reward', text: t('dashboardFab.reward'), icon: icon('giftbox'), path: '/reward' },
  ]
  if (hasWallet) {
    actions.push({
      ...colors,
      position: 4,
      name: 'digitalWallet',
      text: t('dashboardFab.digitalWallet'),
      icon: <VrelIcon iconName="coupon_scan" defaultIcon="take-a-photo" color={tintColor} />,
      path: '/v2/digital-wallet',
    })
  }
  if (configUpdateService.isEnabled() && !configUpdateService.isDraftEnabled) {
    actions.push({
      ...colors,
      position: 5,
      name: ENABLE_DRAFT_MODE,
      text: t('dashboardFab.enableDraftMode'),
      icon: <FabListIcon name="preview" color={tintColor} tintColor={tintColor} />,
    })
  }
  return actions
}
