import { goTo } from 'brivola.navigation/app/routing/container'
import { asSecret, type RouteParams, type ScreenId } from 'brivola.navigation/app/routing/routeParams'
import { ModalScreens, openInModal } from 'brivola.navigation/app/routing/stacks'
import { isModalStackOpen } from '../../gates/openGate'
import { ext } from '../../names'
import type { FlowForm } from '../form/flowForm'

/** What a screen is opened with. What was entered gets to the flow's own screens, and the address to that for a new password. */
interface ScreenParams extends RouteParams {
  form?: FlowForm
}

const STEP = ext('GenericAuthScreen')
const PASSWORD_RESET = ext('PasswordResetScreen')

/**
 * Opens a screen of the flow, or returns to it when it is open under the same key. From the first screen, which lies in a stack
 * of its own, a step leads into the modal stack; there it has to be told where to go: asked for anew, the modal stack would put
 * one step into the form of another.
 */
export function openScreen<const Id extends string>(
  screen: ScreenId<Id>,
  { form, ...params }: ScreenParams = {},
  key?: string,
): void {
  const handed = form && {
    ...(screen === STEP && { form: asSecret(form) }),
    ...(screen === PASSWORD_RESET && { username: asSecret(form.state().values.email) }),
  }
  const given = { ...params, ...handed, ...(key && { key }) }
  const isModal = ModalScreens.getModalScreens().some(({ name }) => name === screen)
  if (isModal && !isModalStackOpen()) openInModal<string>(screen, given)
  else goTo(screen, given)
}

export const openStep = (configurationKey: string, params: ScreenParams, key = configurationKey) =>
  openScreen(STEP, { ...params, configurationKey }, key)
