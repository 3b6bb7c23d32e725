import type { RouteParams, ScreenProps, SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { createContext, useContext } from 'react'
import type { FormData } from '../fields/formState'
import type { LoginFlowScreen } from './screens/nodes'

/** What a step of the login is opened with. Members of the screen's configuration replace those of that name. */
export interface FlowParams extends LoginFlowScreen {
  configurationKey?: string
  /** The customer changes his profile. */
  isEditMode?: boolean
  isScrollable?: boolean
  /** What was entered in the steps before: passwords too, so it never lies in the route itself. */
  formData?: SecretParam<FormData>
  /** The steps that "next" leads through, in place of the usual ones. */
  customRegisterScreenKeys?: string[]
  hasMenu?: boolean
  onCancel?: () => void
}

export interface FlowScreen {
  configurationKey: string
  params: FlowParams & RouteParams
  navigation?: ScreenProps['navigation']
}

/** The step in which a component stands. */
export const FlowScreenContext = createContext<FlowScreen>({ configurationKey: '', params: {} })
export const useFlowScreen = () => useContext(FlowScreenContext)

/** What the server answers when the customer has gone elsewhere must not lead him anywhere any more. */
export const hasLeft = ({ navigation }: FlowScreen): boolean => navigation?.isFocused() === false
