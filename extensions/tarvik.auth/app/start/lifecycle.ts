import { appState } from '@app/device/app-state'
import { onReconnect } from '@app/device/network/reconnect'
import { storage } from '@app/device/storage'
import type { App, ScreenComponent } from '@app/framework'
import { type Dispatch, expireCollections, kindOf, queryClient, type State } from '@app/resources'
import { getAppSettings, getExtensionSettings } from '@app/settings/selectors'
import type { Query } from '@tanstack/react-query'
import { getUserStatus } from 'brivola.application/app/customer/relationship'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { getFirstShortcut } from 'brivola.navigation/app/state'
import { getStore } from 'brivola.redux/app/store'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { leaveLogin } from '../gates/userAuthenticatedFlow'
import { isLoginFlowEnabled } from '../login/loginOptions'
import { saveLostPicture } from '../profile/lostPicture'
import { updateHiddenShortcuts } from '../protectedScreens/hiddenShortcuts'
import { attempt } from '../session/beforeLogout'
import { followOtherTabs } from '../session/otherTabs'
import { installRequestHeaders } from '../session/requestHeaders'
import { getSession, readToken } from '../session/storedSession'
import { registerAllScreensNavigatorStack, registerAuthNavigator, registerLoginFlowStack } from '../stacks'
import { registerResources } from '../state/resources'
import { finishStart } from './finishStart'
import { raceAgainstTime } from './raceAgainstTime'
import { isRequiredDataMissing, retryLostRequests, retryStartRequests, sendStartRequests } from './startRequests'
import { restoreSession, startUpWork } from './startUpWork'
import { checkSystemStatus } from './systemStatus'

/** Every screen of the app by its id. `appWillMount` fills this in. */
export const appScreens: Record<string, ScreenComponent> = {}
export const getAppScreens = () => appScreens

const cleanUps: (() => void)[] = []

export function appWillMount(app: App): void {
  Object.assign(appScreens, app.getScreens())
  registerAllScreensNavigatorStack(appScreens)
  const registerLogin = isLoginFlowEnabled() ? registerLoginFlowStack : registerAuthNavigator
  registerLogin(getExtensionSettings(app.getStore().getState(), 'tarvik.auth').allScreensProtected)
  cleanUps.push(installRequestHeaders())
}

/** Some shortcuts are only for customers with a certain status. Updates the shortcuts whenever the status changes. */
function followUserStatus() {
  const { dispatch, getState, subscribe } = getStore()
  let seen = getUserStatus(getState())
  let content = ''
  return subscribe(() => {
    const statuses = getUserStatus(getState())
    if (statuses === seen) return
    seen = statuses
    const next = statuses.length ? JSON.stringify(statuses) : content
    if (next === content) return
    content = next
    dispatch(updateHiddenShortcuts())
  })
}

/** Restores the session when the app becomes active, because phones can't read it while they are locked. */
async function restoreLate() {
  const { dispatch, getState } = getStore()
  const wasSignedIn = isAuthenticated(getState())
  await restoreSession(dispatch)
  // Checked now, because customers may sign in themselves while the requests are retried.
  const isRestored = !wasSignedIn && isAuthenticated(getState())
  await dispatch(retryStartRequests())
  if (isRestored) leaveLogin()
}

function retryOnReturn() {
  const { dispatch } = getStore()
  let last = appState.current()
  return appState.on(next => {
    if (last !== 'active' && next === 'active') {
      dispatch(retryLostRequests())
      void restoreLate()
      checkSystemStatus()
    }
    last = next
  })
}

/** When the connection comes back, loads what could not be loaded without it. */
function retryOnReconnect() {
  const { dispatch } = getStore()
  return onReconnect(() => {
    dispatch(retryLostRequests())
    dispatch(expireCollections())
    dispatch(retryStartRequests())
    const failed = { type: 'active', predicate: ({ state }: Query) => state.status === 'error' } as const
    void queryClient.refetchQueries(failed, { cancelRefetch: false })
  })
}

/**
 * Loads the code of the home screen while requests are in flight. Only for signed-in customers, because others see the login
 * first.
 */
async function preloadHomeScreen(state: State): Promise<void> {
  const home = getFirstShortcut(state)?.children?.[0]?.screens?.[0]
  if (home && readToken(await getSession())) await appScreens[home.canonicalName]?.preload?.()
}

async function start(dispatch: Dispatch, getState: () => State): Promise<void> {
  registerResources()
  // If this fails, the home screen loads its code when it opens.
  preloadHomeScreen(getState()).catch(() => undefined)
  const appSettings = dispatch(sendStartRequests('background'))
  cleanUps.push(retryOnReturn(), retryOnReconnect(), followUserStatus(), followOtherTabs())
  await raceAgainstTime(startUpWork(dispatch, getState), dispatch, getState)
  // The first start has to wait for the app settings, which say what data a profile needs. Later starts have a stored copy.
  if (isAuthenticated(getState()) && !getAppSettings(getState())) await attempt('The app settings are late', () => appSettings)
  if (getIsInternetAvailable(getState()) !== true) return
  // A first start has no stored copy to fall back on, so it retries failed requests before the app opens.
  if (isRequiredDataMissing(getState())) await dispatch(retryStartRequests())
  void appSettings.then(() => dispatch(retryStartRequests()))
}

/** Opens the app even if a step of the start fails. */
export async function appDidMount(): Promise<void> {
  const { dispatch, getState } = getStore()
  await start(dispatch, getState).catch(error => console.warn('A step of the app start failed', kindOf(error)))
  await finishStart(dispatch, getState)
}

/** Resets `language_changed`, because the app has now loaded all content in the new language. */
export function appDidFinishLaunching(): void {
  storage.setItem('language_changed', '').catch(() => undefined)
  void saveLostPicture()
}

export function appWillUnmount(): void {
  for (const cleanUp of cleanUps.splice(0)) cleanUp()
}
