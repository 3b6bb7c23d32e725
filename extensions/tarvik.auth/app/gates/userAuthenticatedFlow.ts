import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser, isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { MODAL, NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { getCurrentRoute, openMainNavigation } from 'brivola.navigation/app/routing/container'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { checkPlaceCategories } from '../fields/emptyCategories'
import { getRegisterScreenForApp, selectLoginFlowStatus } from '../login/loginChoice'
import { ext } from '../names'
import { getMissingAuthData } from '../profile/missingData'
import { isUserMergeable, isUserVerified } from '../profile/verification'
import { reloadCustomerData } from '../session/customerData'
import { userVerified } from '../state/actions'
import { fetchCustomerRelationship } from '../state/requests'
import { getCustomUserFields, isTosRequired, isUserFraudulent } from '../state/selectors'
import { handleDeviceLoginScreens } from './deviceLoginScreens'
import { getCustomNavigationAction, onLoginDone } from './loginDone'
import { isAuthScreen, showFlowScreen } from './openGate'

interface Step {
  isDue(state: State): unknown
  screen(state: State): string
  params(state: State): RouteParams
}

/** The id of the customer who has passed all steps. Not a boolean, because another customer may sign in without a restart. */
let completedFor: string | undefined
let isEmailVerificationSkipped = false
let isMergeSkipped = false

type FlowScreens = typeof import('../loginBundle')

/** The steps of the configured login. Always import them through `loginBundle`, so that they don't slow down the app's start. */
let flowScreens: FlowScreens | undefined
const loadFlowScreens = async () => {
  flowScreens = await import('../loginBundle')
}

const isDataMissing = (state: State) => Object.keys(getMissingAuthData(state)).length > 0 || isTosRequired(state)

/** Loads what is needed to ask for missing data. Returns undefined if everything is already loaded. */
function prepareSteps(state: State): Promise<unknown> | undefined {
  const places = checkPlaceCategories(getCustomUserFields(state))
  return selectLoginFlowStatus(state) && !flowScreens ? Promise.all([loadFlowScreens(), places]) : places
}

/** Returns whether any step asks for the missing data. If the settings have changed, there may be no such step. */
const isDataAskedFor = (state: State) => Boolean(flowScreens?.selectVerificationModeScreens(state).length)

const ANSWERED = 'answered_in_vain'
/** Missing data that the customer has already entered. The app doesn't ask again, even if the server hasn't stored it. */
let alreadyAnswered = ''
function describeMissingData(state: State): string {
  const terms = isTosRequired(state) && getVrelSettings(state, 'auth')?.current_tos_version
  return JSON.stringify([String(getUser(state)?.id), getMissingAuthData(state), terms])
}
const wasAnswered = (state: State) =>
  [alreadyAnswered, AsyncStorageUtils.getCachedItem(ANSWERED)].includes(describeMissingData(state))

/** Stores what the customer has already been asked for, so that the app doesn't ask again after a restart. */
function storeAnswered(state: State) {
  if (!wasAnswered(state)) void AsyncStorageUtils.removeItem(ANSWERED)
  else if (isDataMissing(state)) void AsyncStorageUtils.setItem(ANSWERED, describeMissingData(state))
}

/**
 * Remembers which data is missing, so that the app doesn't ask for it twice. Call this before sending the answers. Call the
 * returned function when the server has accepted them.
 */
export function noteMissingData(): () => void {
  const answered = describeMissingData(getStore().getState())
  return () => {
    alreadyAnswered = answered
  }
}

function onVerificationSuccess() {
  const { dispatch } = getStore()
  dispatch(fetchCustomerRelationship()).catch(() =>
    console.warn('The points could not be loaded after the profile was completed.'),
  )
  dispatch(userVerified())
  leaveLogin()
}

async function onMergeSuccess() {
  await getStore().dispatch(reloadCustomerData())
  leaveLogin()
}

/** The steps that signed-in customers have to pass before they use the app, in this order. */
const steps: Step[] = [
  {
    isDue: state => isUserFraudulent(getUser(state)),
    screen: () => ext('FraudScreen'),
    params: state => ({ fraudStatus: getUser(state)?.fraud_status ?? '' }),
  },
  {
    isDue: state => isDataMissing(state) && !wasAnswered(state) && (!selectLoginFlowStatus(state) || isDataAskedFor(state)),
    screen: getRegisterScreenForApp,
    params: state => {
      if (selectLoginFlowStatus(state)) return flowScreens!.selectVerificationFlowConfig(state)
      const markAsAnswered = noteMissingData()
      return {
        needsTos: isTosRequired(state),
        missing: getMissingAuthData(state),
        signupMode: false,
        onVerificationSuccess() {
          markAsAnswered()
          onVerificationSuccess()
        },
      }
    },
  },
  {
    isDue: state =>
      !isEmailVerificationSkipped &&
      getVrelSettings(state, 'auth')?.require_email_verification === true &&
      // Customers without an address can't verify one.
      getUser(state)?.email &&
      !isUserVerified(getUser(state)),
    screen: () => ext('EmailVerificationScreen'),
    params: () => ({
      onEmailVerificationDone: leaveLogin,
      onEmailVerificationSkipped() {
        isEmailVerificationSkipped = true
        leaveLogin()
      },
    }),
  },
  {
    isDue: state => !isMergeSkipped && isUserMergeable(state),
    screen: () => ext('UserMergeScreen'),
    params: () => ({
      onMergeSuccess,
      onMergeSkip() {
        isMergeSkipped = true
        leaveLogin()
      },
    }),
  },
]

const showStep = (state: State) => (step: Step) =>
  step.isDue(state) &&
  showFlowScreen(selectLoginFlowStatus(state), step.screen(state), { canGoBack: false, ...step.params(state) })

/** True after a login, until the customer has completed all steps and the login's screens are closed. */
let isLeavingLogin = false

/**
 * Called at the end of every login. Shows the steps that the customer still has to complete, then returns them to the screen from
 * which they opened the login. Customers who have opened another screen in the meantime stay there.
 */
export function leaveLogin(): void {
  isLeavingLogin = true
  handleUserAuthenticatedFlow()
}

/** Closes the login's own screens. Screens that were opened on top of it, for example by a push message, stay open. */
function closeLogin(state: State) {
  for (const stack of [MODAL, NAV_APP_SCREENS_STACK]) NavigationStacks.closeScreens(stack, isAuthScreen)
  if (NavigationStacks.isStackOpen(ext())) NavigationStacks.closeStack(ext(), getCustomNavigationAction(state))
  // If the login is one of the client's tabs, it can't be closed, so the main navigation opens instead.
  if (isAuthScreen(getCurrentRoute()?.name ?? '')) openMainNavigation()
}

/** Shows the next step that the customer still has to complete. Returns false if there is none. */
function showNextStep(state: State, user: UserProfile): boolean {
  const preparing = isDataMissing(state) && prepareSteps(state)
  if (preparing) {
    preparing.then(handleUserAuthenticatedFlow, () =>
      console.warn('The steps of the login could not be loaded. The app retries when a screen next gets the focus.'),
    )
    return true
  }
  if (steps.some(showStep(state))) return true
  completedFor = String(user.id)
  storeAnswered(state)
  return false
}

/**
 * Shows signed-in customers the steps that they still have to complete, then closes the login. Also runs whenever a screen gets
 * the focus.
 */
export function handleUserAuthenticatedFlow(): void {
  const state = getStore().getState()
  const user = getUser(state)
  // Without a profile, the missing data is unknown. This runs again when a screen next gets the focus.
  if (!user) return
  if (isDeviceUser(user)) handleDeviceLoginScreens()
  else if (String(user.id) !== completedFor && showNextStep(state, user)) return
  else if (isLeavingLogin) {
    onLoginDone()
    closeLogin(state)
  }
  isLeavingLogin = false
}
