import { goTo } from 'brivola.navigation/app/routing/container'
import { asSecret, type RouteParams, type ScreenId } from 'brivola.navigation/app/routing/routeParams'
import { ModalScreens, openInModal } from 'brivola.navigation/app/routing/stacks'
import { isModalStackOpen } from '../../gates/openGate'
import { ext } from '../../names'
import type { FlowForm } from '../form/flowForm'

/** Steps of the login get the whole form. The screen for resetting a password gets only the e-mail address from it. */
interface ScreenParams extends RouteParams {
  form?: FlowForm
}

const STEP = ext('GenericAuthScreen')
const PASSWORD_RESET = ext('PasswordResetScreen')

/**
 * Opens a screen, or returns to it if it is open under the same key. The first step lies outside the modal stack, so opening the
 * second step also opens that stack. Further steps are opened with `goTo`: `openInModal` would reuse the open step with new
 * parameters.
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
