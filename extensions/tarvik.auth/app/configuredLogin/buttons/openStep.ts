import { goTo } from 'brivola.navigation/app/routing/goTo'
import { asSecret, type RouteParams, type ScreenId } from 'brivola.navigation/app/routing/routeParams'
import { ModalScreens, openInModal } from 'brivola.navigation/app/routing/stacks'
import { isModalStackOpen } from '../../gates/openGate'
import { ext } from '../../names'
import { type FlowForm, hasAgreedIn } from '../form/flowForm'

interface ScreenParams extends RouteParams {
  form?: FlowForm
}

const STEP = ext('GenericAuthScreen')
const PASSWORD_RESET = ext('PasswordResetScreen')

/** Opens a screen of the login, or returns to it if it is already open under the same key. */
export function openScreen<const Id extends string>(
  screen: ScreenId<Id>,
  { form, ...params }: ScreenParams = {},
  key?: string,
): void {
  const fromForm = form && {
    ...(screen === STEP ? { form: asSecret(form) } : hasAgreedIn(form.state()) && { hasAgreed: true }),
    ...(screen === PASSWORD_RESET && { username: asSecret(form.state().values.email) }),
  }
  const allParams = { ...params, ...fromForm, ...(key && { key }) }
  const isModal = ModalScreens.isRegistered(screen)
  // If a step is already open, `openInModal` would change that step instead of opening a new one.
  if (isModal && !isModalStackOpen()) openInModal<string>(screen, allParams)
  else goTo(screen, allParams)
}

export const openStep = (configurationKey: string, params: ScreenParams, key = configurationKey) =>
  openScreen(STEP, { ...params, configurationKey }, key)
