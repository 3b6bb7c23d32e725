import { useBusy } from '@app/framework'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { alertFailure } from '../../errorTexts'
import { useSignUp } from '../../register/useSignUp'
import { openCodeScreen } from '../code/requestCode'
import { readSteps } from '../screens/selectScreens'
import { useFlowScreen } from '../step'
import { accountActions } from './accountActions'
import { navigationActions } from './navigationActions'
import { registrationActions } from './registrationActions'

/** An action's parameters, from the configuration. */
export interface ActionData {
  screen?: string
  name?: string
  params?: RouteParams
  isLoginOnly?: boolean
}

/** Called only once, so that signing in doesn't change what the button does. */
function readStateOnMount() {
  const state = getStore().getState()
  return { isSignedIn: isAuthenticated(state), steps: readSteps() }
}

function useActionContext(actionData: ActionData) {
  const [stateOnMount] = useState(readStateOnMount)
  const flow = useFlowScreen()
  return {
    ...stateOnMount,
    actionData,
    flow,
    dispatch: useDispatch(),
    signUp: useSignUp(email => openCodeScreen(email, flow)),
  }
}

export type ActionContext = ReturnType<typeof useActionContext>
type Action = (context: ActionContext) => void
/** May send requests. The button is busy until the promise settles. */
export type ServerAction = (context: ActionContext) => Promise<unknown>

const serverActions = new Map<string, ServerAction>(Object.entries({ ...accountActions, ...registrationActions }))
const plainActions = new Map<string, Action>(Object.entries(navigationActions))

/** Returns whether the action can send a request, for example to sign in. */
export const isServerAction = (actionType: string): boolean => serverActions.has(actionType)

/** Returns a function that runs the action with this name from the configuration. */
export function useButtonAction(actionType: string, actionData: ActionData = {}) {
  const context = useActionContext(actionData)
  const busy = useBusy()

  function run() {
    const plain = plainActions.get(actionType)
    const serverAction = serverActions.get(actionType)
    if (plain) return plain(context)
    if (serverAction) return busy.run(() => serverAction(context))
    console.warn(`Received action that could not be handled: ${actionType}`)
    // Without an alert, customers would press the button again and again.
    alertFailure('UNEXPECTED_ERROR')
  }
  return { run, isBusy: busy.isBusy }
}
