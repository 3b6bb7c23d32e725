import { oneAtATime, useBusy } from '@app/framework'
import type { RouteParams, ScreenProps, SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { createContext, useContext } from 'react'
import { createForm, type FlowForm } from './form/flowForm'
import type { LoginFlowScreen } from './screens/nodes'

/** Route parameters of a step. Values such as `components` override the screen's configuration. */
export interface FlowParams extends LoginFlowScreen {
  configurationKey?: string
  /** The screen is the profile form. */
  isEditMode?: boolean
  isScrollable?: boolean
  /** The form of the previous step. It holds passwords, so it is kept outside the route. */
  form?: SecretParam<FlowForm>
  /** The steps to show instead of the registration's usual ones. */
  customRegisterScreenKeys?: string[]
  /** A new number restarts the step if it is already open. */
  round?: number
  hasMenu?: boolean
  onCancel?: () => void
}

export interface FlowScreen {
  /** Unique each time the step is opened. */
  id: string
  configurationKey: string
  params: FlowParams & RouteParams
  navigation?: ScreenProps['navigation']
  /** Holds the answers from this step and the earlier ones. */
  form: FlowForm
}

/** The login step in which the current component is rendered. */
export const FlowScreenContext = createContext<FlowScreen>({ id: '', configurationKey: '', params: {}, form: createForm() })
export const useFlowScreen = () => useContext(FlowScreenContext)

/** Runs a request, and locks the step's inputs until the response arrives. */
export const whileLocked = <Answer>({ id }: FlowScreen, ask: () => Promise<Answer>) => oneAtATime(id, ask)
export const useIsLocked = (): boolean => useBusy(useFlowScreen().id).isBusy

/** Busy from the press of "Next" until the next step opens. Meanwhile, the email address or phone number can't be changed. */
export const useIdentifierCheck = () => useBusy(`identifier ${useFlowScreen().id}`)

/** Returns whether the customer has left the step. If they did so during a request, its response must not open another screen. */
export const hasLeft = ({ navigation }: FlowScreen): boolean => navigation?.isFocused() === false
