import { appState } from '@app/device/app-state'
import { network } from '@app/device/network'
import { storage } from '@app/device/storage'
import type { App, ScreenComponent } from '@app/framework'
import { type Dispatch, expireCollections, kindOf, reloadOnChange, type State } from '@app/resources'
import { getAppSettings, getExtensionSettings } from '@app/settings/selectors'
import { getUserStatus } from 'brivola.application/app/customer/relationship'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { getFirstShortcut } from 'brivola.navigation/app/state'
import { getStore } from 'brivola.redux/app/store'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { leaveLogin } from '../gates/userAuthenticatedFlow'
import { isLoginFlowEnabled } from '../login/loginChoice'
import { updateHiddenShortcuts } from '../profile/hiddenShortcuts'
import { takeLostPicture } from '../profile/lostPicture'
import { attempt } from '../session/beforeLogout'
import { followOtherTabs } from '../session/otherTabs'
import { installRequestHeaders } from '../session/requestHeaders'
import { getSession, readToken } from '../session/storedSession'
import { registerAllScreensNavigatorStack, registerAuthNavigator, registerLoginFlowStack } from '../stacks'
import { fetchAppSettings, fetchCustomUserFields, fetchExtensionSettings } from '../state/requests'
import { registerResources } from '../state/resources'
import { finishStart } from './finishStart'
import { raceAgainstTime } from './raceAgainstTime'
import { askAtStart, hasGaps, loadWhatIsMissing } from './startRequests'
import { restoreSession, startUpWork } from './startUpWork'
import { checkSystemStatus } from './systemStatus'

/** Every screen of the app by its id, from the start of the extension on. */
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

/** Some shortcuts are for customers with a certain status, which may change with every load. */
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

/** After a restart in the background, a phone hands out the session only once it is unlocked. The login may then be open already. */
async function restoreLate() {
  const { dispatch, getState } = getStore()
  const wasSignedIn = isAuthenticated(getState())
  await restoreSession(dispatch)
  await dispatch(loadWhatIsMissing())
  if (!wasSignedIn && isAuthenticated(getState())) leaveLogin()
}

function followReturns() {
  let last = appState.current()
  return appState.on(next => {
    if (last !== 'active' && next === 'active') {
      void restoreLate()
      checkSystemStatus()
    }
    last = next
  })
}

/** When the connection comes back, loads what could not be loaded without it. */
function followConnection() {
  const { dispatch } = getStore()
  let wasConnected: boolean | null = true
  return network.on(({ isConnected }) => {
    if (isConnected && !wasConnected) {
      dispatch(expireCollections())
      dispatch(loadWhatIsMissing())
    }
    wasConnected = isConnected
  })
}

/** A customer's home: its code is made ready while the server answers. Whoever is not signed in sees the login first. */
async function prepareHome(state: State): Promise<void> {
  const home = getFirstShortcut(state)?.children?.[0]?.screens?.[0]
  if (home && readToken(await getSession())) await appScreens[home.canonicalName]?.preload?.()
}

async function start(dispatch: Dispatch, getState: () => State): Promise<void> {
  registerResources()
  // A failed load is tried again when the screen draws.
  prepareHome(getState()).catch(() => undefined)
  const later = dispatch(askAtStart('later'))
  cleanUps.push(followReturns(), followConnection(), followUserStatus(), followOtherTabs())
  await raceAgainstTime(startUpWork(dispatch, getState), dispatch, getState)
  // The app settings tell what a customer's profile lacks. Only a first start waits for them: later ones have a stored copy.
  if (isAuthenticated(getState()) && !getAppSettings(getState())) await attempt('The app settings are late', () => later)
  if (getIsInternetAvailable(getState()) !== true) return
  // A first start has no copy to fall back on: what has failed is worth a second try before the app opens.
  if (hasGaps(getState())) await dispatch(loadWhatIsMissing())
  void later.then(() => dispatch(loadWhatIsMissing()))
}

/** Whatever goes wrong on the way, the app has to open. */
export async function appDidMount(): Promise<void> {
  const { dispatch, getState } = getStore()
  await start(dispatch, getState).catch(error => console.warn('A step of the start failed', kindOf(error)))
  await finishStart(dispatch, getState)
}

/** Only the first start after a change of language loads all content anew. */
export function appDidFinishLaunching(): void {
  storage.setItem('language_changed', '').catch(() => undefined)
  // Not before now: a start in another language loads them by itself.
  reloadOnChange('language', fetchExtensionSettings, fetchAppSettings, fetchCustomUserFields)
  void takeLostPicture()
}

export function appWillUnmount(): void {
  for (const cleanUp of cleanUps.splice(0)) cleanUp()
}
