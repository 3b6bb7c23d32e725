import { oneAtATime, useBusy } from '@app/framework'
import type { RouteParams, ScreenProps, SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { createContext, useContext } from 'react'
import { createForm, type FlowForm } from './form/flowForm'
import type { LoginFlowScreen } from './screens/nodes'

/** What a step of the login is opened with. Members of the screen's configuration replace those of that name. */
export interface FlowParams extends LoginFlowScreen {
  configurationKey?: string
  /** The customer changes his profile. */
  isEditMode?: boolean
  isScrollable?: boolean
  /** That of the step before. It holds passwords, too, and so it never lies in the route itself. */
  form?: SecretParam<FlowForm>
  /** The steps that "next" leads through, in place of the usual ones. */
  customRegisterScreenKeys?: string[]
  /** A step that opens in another round begins anew. */
  round?: number
  hasMenu?: boolean
  onCancel?: () => void
}

export interface FlowScreen {
  /** Names one opening of the step. */
  id: string
  configurationKey: string
  params: FlowParams & RouteParams
  navigation?: ScreenProps['navigation']
  /** What is entered here, and was in the steps before. */
  form: FlowForm
}

/** The step in which a component stands. */
export const FlowScreenContext = createContext<FlowScreen>({ id: '', configurationKey: '', params: {}, form: createForm() })
export const useFlowScreen = () => useContext(FlowScreenContext)

/** Asks the server. Until it has answered, nothing can be changed in this step. */
export const whileResting = <Answer>({ id }: FlowScreen, ask: () => Promise<Answer>) => oneAtATime(id, ask)
export const useIsResting = (): boolean => useBusy(useFlowScreen().id).isBusy

/** Whether the customer has gone elsewhere while the server was asked: its answer must then open nothing. */
export const hasLeft = ({ navigation }: FlowScreen): boolean => navigation?.isFocused() === false
