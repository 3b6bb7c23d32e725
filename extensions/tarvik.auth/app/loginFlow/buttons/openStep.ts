import { goTo } from 'brivola.navigation/app/routing/container'
import { asSecret, type RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { ModalScreens, openInModal } from 'brivola.navigation/app/routing/stacks'
import { isModalStackOpen } from '../../gates/openFlowScreen'
import { ext } from '../../names'
import type { FlowForm } from '../form/flowForm'

/** What a screen is opened with; only the flow's own screens get what was entered. */
interface ScreenParams extends RouteParams {
  form?: FlowForm
}

const STEP = ext('GenericAuthScreen')

/**
 * Opens a screen of the flow, or returns to it when it is open under the same key. From the first screen, which lies in a stack
 * of its own, a step leads into the modal stack; there it has to be told where to go: asked for anew, the modal stack would put
 * one step into the form of another.
 */
export function openScreen(screen: string, { form, ...params }: ScreenParams = {}, key?: string): void {
  const given = { ...params, ...(screen === STEP && form && { form: asSecret(form) }), ...(key && { key }) }
  const isModal = ModalScreens.getModalScreens().some(({ name }) => name === screen)
  if (isModal && !isModalStackOpen()) openInModal(screen, given)
  else goTo(screen, given)
}

export const openStep = (configurationKey: string, params: ScreenParams, key = configurationKey) =>
  openScreen(STEP, { ...params, configurationKey }, key)
