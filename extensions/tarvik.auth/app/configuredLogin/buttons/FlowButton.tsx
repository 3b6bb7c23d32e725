import { showAlert } from '@app/device/alert'
import { Text } from '@app/kit'
import type { VrelButtonProps } from 'tarvik.core-ui/app/buttons/VrelButton'
import { TermsButton } from '../../terms/TermsButton'
import { t } from '../../texts'
import { useSubmitButton } from '../form/Form'
import { answersOf } from '../form/flowForm'
import { isFormValid } from '../form/isFormValid'
import { useFlowScreen } from '../step'
import { getTranslation } from '../texts'
import { type ActionData, useButtonAction } from './useButtonAction'

export interface ButtonProps extends Partial<Omit<VrelButtonProps, 'children'>> {
  text?: string
  translationKey?: string
  /** Asks the customer to accept the terms before the action runs. */
  tosRequired?: boolean
  textProps?: object
  actionType?: string
  actionData?: ActionData
}

/** Runs the configured action, or `onPress` if given. */
export function FlowButton({
  text = '',
  translationKey = '',
  tosRequired,
  textProps,
  actionType = '',
  actionData,
  ...props
}: ButtonProps) {
  const { form } = useFlowScreen()
  const { run, isBusy } = useButtonAction(actionType, actionData)
  const caption = text || getTranslation(translationKey)
  if (!caption) return null
  const { onPress = () => run(), ...button } = props
  function accept() {
    if (tosRequired) form.agree()
    onPress()
  }
  return (
    <TermsButton fullWidth loading={isBusy} {...button} skipTerms={!tosRequired} onAccept={accept}>
      <Text {...textProps}>{caption}</Text>
    </TermsButton>
  )
}

interface FormButtonProps extends ButtonProps {
  actionType: string
  skipValidation?: boolean
}

/** Checks the form, then runs the configured action. */
export function FormButton({ actionType, actionData, skipValidation = false, ...props }: FormButtonProps) {
  const { form } = useFlowScreen()
  const { run, isBusy } = useButtonAction(actionType, actionData)
  function press() {
    if (actionType !== 'NAVIGATE_BACK') {
      if (!skipValidation && !isFormValid(form, actionType === 'PERFORM_PROFILE_UPDATE')) return
      if (answersOf(form.state()).tos === false) return showAlert(t('errorTitles.tosMissing'), t('errorMessages.tosMissing'))
    }
    run()
  }
  useSubmitButton(actionType === 'NAVIGATE_BACK' ? undefined : press)
  return <FlowButton {...props} loading={isBusy} onPress={press} />
}
