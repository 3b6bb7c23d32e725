import { useEffect, useRef } from 'react'
import { useForm, useFormDispatch } from '../../fields/formState'
import { Button, type ButtonProps } from '../buttons/Button'
import { useButtonAction } from '../buttons/useButtonAction'

interface CodeVerificationButtonProps extends ButtonProps {
  /** Where the form keeps the code. */
  metadataKey?: string
}

/** Sends the code as soon as it is complete; after a refusal a press sends it again. */
export function CodeVerificationButton(props: CodeVerificationButtonProps) {
  const { actionType = 'PERFORM_CODE_SUBMISSION', actionData, metadataKey = 'code', ...button } = props
  const formData = useForm()
  const dispatch = useFormDispatch()
  const { run, isBusy } = useButtonAction(actionType, actionData)
  const { text = '', codeLength } = formData.metadata?.[metadataKey] ?? {}
  const isComplete = text.length === codeLength
  const press = () => run({ formData })
  const latest = useRef(press)
  latest.current = press

  useEffect(() => {
    if (isComplete) latest.current()
  }, [isComplete])
  // A digit typed anew meanwhile would send a second code.
  useEffect(() => dispatch?.({ type: 'SET_INTERNAL_STATUS', value: { processing: isBusy } }), [dispatch, isBusy])
  return (
    <Button
      translationKey="loginFlow.nextButtonText"
      disabled={!isComplete}
      loading={isBusy}
      {...button}
      onPress={button.onPress ?? press}
    />
  )
}
