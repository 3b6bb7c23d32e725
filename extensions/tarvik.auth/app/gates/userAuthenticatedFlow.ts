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
import { lookForPlaces } from '../fields/emptyCategories'
import { getRegisterScreenForApp, selectLoginFlowStatus } from '../login/loginChoice'
import { ext } from '../names'
import { areTermsMissing, getMissingAuthData } from '../profile/missingData'
import { isUserMergeable, isUserVerified } from '../profile/verification'
import { userVerified } from '../state/actions'
import { fetchCustomerRelationship, fetchUserProfile } from '../state/requests'
import { getCustomUserFields, isUserFraudulent } from '../state/selectors'
import { handleDeviceLoginScreens } from './deviceLoginScreens'
import { getCustomNavigationAction, onLoginDone } from './loginDone'
import { isAuthScreen, showFlowScreen } from './openGate'

interface Step {
  isDue(state: State): unknown
  screen(state: State): string
  params(state: State): RouteParams
}

/** Who has passed all steps. Somebody else may come in later in the same run. */
let completedFor: UserProfile['id'] | undefined
let isEmailVerificationSkipped = false
let isMergeSkipped = false

type FlowScreens = typeof import('../loginBundle')

/**
 * The steps of the configurable login are loaded only when somebody lacks something: this file runs at every start. They come in
 * one file with their screen: asked for by a name of their own they would lie in the file that every start loads.
 */
let flowScreens: FlowScreens | undefined
const loadFlowScreens = async () => {
  flowScreens = await import('../loginBundle')
}

const lacksData = (state: State) => Object.keys(getMissingAuthData(state)).length > 0 || areTermsMissing(state)

/** What has to be there before somebody is asked for something; nothing when it is. */
function prepareQuestions(state: State): Promise<unknown> | undefined {
  const places = lookForPlaces(getCustomUserFields(state))
  return selectLoginFlowStatus(state) && !flowScreens ? Promise.all([loadFlowScreens(), places]) : places
}

/** The app's own steps are those of the start: settings that came later may ask for more. */
const isDataAskedFor = (state: State) => Boolean(flowScreens?.selectVerificationModeScreens(state).length)

const ANSWERED = 'answered_in_vain'
/** What the customer has answered, though his profile still lacks it. Asked again and again he would never get into the app. */
let answeredInVain = ''
function listLacks(state: State): string {
  const terms = areTermsMissing(state) && getVrelSettings(state, 'auth')?.current_tos_version
  return JSON.stringify([getUser(state)?.id, getMissingAuthData(state), terms])
}
const isAnswered = (state: State) => [answeredInVain, AsyncStorageUtils.getCachedItem(ANSWERED)].includes(listLacks(state))

/** Nor is he asked at each start, until his profile holds it, or something else is missing. */
function keepAnswers(state: State) {
  if (!isAnswered(state)) void AsyncStorageUtils.removeItem(ANSWERED)
  else if (lacksData(state)) void AsyncStorageUtils.setItem(ANSWERED, listLacks(state))
}

/** Call it before answers are sent, and the result once the server has taken them: nobody is asked for the same twice. */
export function answering(): () => void {
  const answered = listLacks(getStore().getState())
  return () => {
    answeredInVain = answered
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

/** A profile that does not load must not keep the customer on the merge screen. */
async function onMergeSuccess() {
  await getStore()
    .dispatch(fetchUserProfile())
    .catch(() => console.warn('The profile could not be loaded after the accounts were merged.'))
  leaveLogin()
}

/** What a signed-in customer has to pass before he uses the app, in this order. */
const steps: Step[] = [
  {
    isDue: state => isUserFraudulent(getUser(state)),
    screen: () => ext('FraudScreen'),
    params: state => ({ fraudStatus: getUser(state)?.fraud_status ?? '' }),
  },
  {
    isDue: state => lacksData(state) && !isAnswered(state) && (!selectLoginFlowStatus(state) || isDataAskedFor(state)),
    screen: getRegisterScreenForApp,
    params: state => {
      if (selectLoginFlowStatus(state)) return flowScreens!.selectVerificationFlowConfig(state)
      const rememberAnswers = answering()
      return {
        needsTos: areTermsMissing(state),
        missing: getMissingAuthData(state),
        signupMode: false,
        onVerificationSuccess() {
          rememberAnswers()
          onVerificationSuccess()
        },
      }
    },
  },
  {
    isDue: state =>
      !isEmailVerificationSkipped &&
      getVrelSettings(state, 'auth')?.require_email_verification === true &&
      // Who has no address can't confirm one.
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

/** True from a login until the customer is in the app. */
let isArriving = false

/**
 * The only way out of a login, whichever it was: first through the steps that are still missing, then back to where the customer
 * came from. Customers who have gone elsewhere meanwhile stay there.
 */
export function leaveLogin(): void {
  isArriving = true
  handleUserAuthenticatedFlow()
}

/** Screens that have opened over the login, such as the one that a push message leads to, stay. */
function closeLogin(state: State) {
  for (const stack of [MODAL, NAV_APP_SCREENS_STACK]) NavigationStacks.closeScreens(stack, isAuthScreen)
  if (NavigationStacks.isStackOpen(ext())) NavigationStacks.closeStack(ext(), getCustomNavigationAction(state))
  // On a tab of the client's own there is nothing to close.
  if (isAuthScreen(getCurrentRoute()?.name ?? '')) openMainNavigation()
}

/** Shows the first screen that still stands between a signed-in customer and the app. False when there is none. */
function showNextStep(state: State, user: UserProfile): boolean {
  const preparing = lacksData(state) && prepareQuestions(state)
  if (preparing) {
    preparing.then(handleUserAuthenticatedFlow, () =>
      console.warn('The steps of the login could not be loaded: the next focus of a screen tries again.'),
    )
    return true
  }
  if (steps.some(showStep(state))) return true
  completedFor = user.id
  keepAnswers(state)
  return false
}

/** Leads signed-in customers through the missing steps, then out of the login if there was one. Runs on every focus of a screen, too. */
export function handleUserAuthenticatedFlow(): void {
  const state = getStore().getState()
  const user = getUser(state)
  // If the profile couldn't be loaded, nobody knows what it lacks: the next focus looks again.
  if (!user) return
  if (isDeviceUser(user)) handleDeviceLoginScreens()
  else if (user.id !== completedFor && showNextStep(state, user)) return
  else if (isArriving) {
    onLoginDone()
    closeLogin(state)
  }
  isArriving = false
}
