import { getUser, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { confirmAccountChange } from '../../session/confirmAccountChange'
import { TOSModal } from '../../terms/TOSModal'
import { type ButtonProps, FlowButton } from '../buttons/FlowButton'
import type { ActionData } from '../buttons/useButtonAction'
import { useSubmitButton } from '../form/Form'
import { hasAgreedIn } from '../form/flowForm'
import { isFormValid } from '../form/isFormValid'
import { useFlowScreen, useIdentifierCheck } from '../step'
import { showFraudAlert } from './dialogs'
import { goOnWithIdentifier, identify } from './goOnWithIdentifier'

interface IdentifierButtonProps extends ButtonProps {
  actionData?: ActionData
  /** The step that opens if an email address has no account. */
  emailNotFoundNextScreenKey?: string
}

/** Returns the props of the dialog with the terms, and `ask`, which opens it and resolves with true if the customer accepts. */
function useTermsQuestion() {
  const [answer, setAnswer] = useState<(isAccepted: boolean) => void>()
  const close = (isAccepted: boolean) => () => {
    setAnswer(undefined)
    answer?.(isAccepted)
  }
  const ask = () => new Promise<boolean>(resolve => setAnswer(() => resolve))
  return { ask, dialog: { visible: Boolean(answer), onAccept: close(true), onReject: close(false) } }
}

/**
 * Asks the server whether the email address or phone number has an account, then opens the next step of the login or
 * registration.
 */
export function IdentifierButton({ actionData, emailNotFoundNextScreenKey: notFoundStep, ...props }: IdentifierButtonProps) {
  const flow = useFlowScreen()
  const { isBusy, run } = useIdentifierCheck()
  const [hasDeviceAccount] = useState(() => isDeviceUser(getUser(getStore().getState())))
  const terms = useTermsQuestion()

  async function check() {
    const options = { isLoginOnly: actionData?.isLoginOnly, notFoundStep }
    const found = await identify(flow, options)
    if (!found) return
    // If customers sign in with a phone number, the server moves the points of their anonymous account to the other one.
    const losesPoints = hasDeviceAccount && found.isRegistered && !found.isPhone
    if (losesPoints && !(await confirmAccountChange())) return
    const asksTerms = !hasDeviceAccount && !found.isRegistered && found.isPhone && !hasAgreedIn(flow.form.state())
    if (asksTerms) {
      if (!(await terms.ask())) return
      flow.form.setCode({ agreedNumber: flow.form.state().values.identifier })
    }
    await goOnWithIdentifier(found, { flow, ...options, warn: showFraudAlert })
  }
  const press = () => {
    if (isFormValid(flow.form)) run(check)
  }
  useSubmitButton(press)
  return (
    <>
      <TOSModal {...terms.dialog} />
      <FlowButton {...props} loading={isBusy} onPress={press} />
    </>
  )
}
