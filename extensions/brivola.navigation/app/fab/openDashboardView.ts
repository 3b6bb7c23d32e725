import { DASHBOARD_BASE_URL, getClientId } from '@app/client'
import { getStore } from 'brivola.redux/app/store'
import { getAccessToken, getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'

/** Signs the user in with his own token, so it is made when it is opened and goes nowhere but to the web view. */
function dashboardAddress(token: string, path?: string): string {
  const login = `token=${encodeURIComponent(token)}&clientid=${encodeURIComponent(getClientId())}`
  const address = `${DASHBOARD_BASE_URL}/#/login-token?${login}&utm_source=inappview&utm_medium=fab`
  return path ? `${address}&redirect=${path}` : address
}

/** Opens the client's dashboard inside the app, at its start or at a path of its own. */
export function openDashboardView(path?: string, params: Record<string, unknown> = {}) {
  const state = getStore().getState()
  navigateToWebviewScreen({
    url: dashboardAddress(getAccessToken(state) ?? '', path),
    showNavigationToolbar: true,
    mainWebsiteUrl: `${DASHBOARD_BASE_URL}/#/`,
    requireCameraPermission: getVrelSettings(state, 'application')?.require_camera_permission_for_dashboard ?? false,
    ...params,
  })
}
