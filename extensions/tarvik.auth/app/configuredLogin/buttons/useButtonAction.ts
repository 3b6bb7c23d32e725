import { useBusy } from '@app/framework'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { alertFailure } from '../../errorTexts'
import { useSignUp } from '../../register/useSignUp'
import { readSteps } from '../screens/selectScreens'
import { useFlowScreen } from '../step'
import { accountActions } from './accountActions'
import { navigationActions } from './navigationActions'
import { registrationActions } from './registrationActions'

/** What an action is told by the configuration. */
export interface ActionData {
  screen?: string
  name?: string
  params?: RouteParams
  isLoginOnly?: boolean
}

/** Who was there when the button first showed: what a press changes must not change what the press does. */
function readSituation() {
  const state = getStore().getState()
  return { isSignedIn: isAuthenticated(state), steps: readSteps() }
}

function useActionContext(actionData: ActionData) {
  const [situation] = useState(readSituation)
  return {
    ...situation,
    actionData,
    flow: useFlowScreen(),
    dispatch: useDispatch(),
    signUp: useSignUp(),
  }
}

export type ActionContext = ReturnType<typeof useActionContext>
type Action = (context: ActionContext) => void
/** Asks the server: the button is busy until that has ended. */
export type ServerAction = (context: ActionContext) => Promise<unknown>

const serverActions = new Map<string, ServerAction>(Object.entries({ ...accountActions, ...registrationActions }))
const plainActions = new Map<string, Action>(Object.entries(navigationActions))

/** Such an action signs the customer in, or leads to the next step. */
export const asksServer = (actionType: string): boolean => serverActions.has(actionType)

/** What a press does, by the name that the configuration gives it. */
export function useButtonAction(actionType: string, actionData: ActionData = {}) {
  const context = useActionContext(actionData)
  const busy = useBusy()

  function run() {
    const plain = plainActions.get(actionType)
    const ofServer = serverActions.get(actionType)
    if (plain) return plain(context)
    if (ofServer) return busy.run(() => ofServer(context))
    console.warn(`Received action that could not be handled: ${actionType}`)
    // A button that stays silent would leave the customer pressing it again.
    alertFailure('UNEXPECTED_ERROR')
  }
  return { run, isBusy: busy.isBusy }
}
