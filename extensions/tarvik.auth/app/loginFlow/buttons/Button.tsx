import { showAlert } from '@app/device/alert'
import { Text } from '@app/kit'
import { useState } from 'react'
import { Keyboard } from 'react-native'
import { VrelButton, type VrelButtonProps } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { useForm, useFormDispatch } from '../../fields/formState'
import { TOSModal } from '../../terms/TOSModal'
import { t } from '../../texts'
import { useSubmitButton } from '../form/Form'
import { isFormValid } from '../form/isFormValid'
import { getTranslation } from '../texts'
import { type ActionData, useButtonAction } from './useButtonAction'

export interface ButtonProps extends Partial<Omit<VrelButtonProps, 'children'>> {
  text?: string
  translationKey?: string
  /** Asks for the terms first. */
  tosRequired?: boolean
  textProps?: object
  actionType?: string
  actionData?: ActionData
}

/** Does what the configuration says, unless its owner gives it something else to do. */
export function Button({
  text = '',
  translationKey = '',
  tosRequired,
  textProps,
  actionType = '',
  actionData,
  ...props
}: ButtonProps) {
  const { run, isBusy } = useButtonAction(actionType, actionData)
  const [isAsking, setAsking] = useState(false)
  const caption = text || getTranslation(translationKey)
  if (!caption) return null
  const act = () => (props.onPress ? props.onPress() : run())
  function accept() {
    setAsking(false)
    act()
  }
  return (
    <>
      {tosRequired && <TOSModal visible={isAsking} onAccept={accept} onReject={() => setAsking(false)} />}
      <VrelButton fullWidth loading={isBusy} {...props} onPress={() => (tosRequired ? setAsking(true) : act())}>
        <Text {...textProps}>{caption}</Text>
      </VrelButton>
    </>
  )
}

interface FormButtonProps extends ButtonProps {
  actionType: string
  skipValidation?: boolean
}

/** Sends the form, or goes on with it, once it is filled in as it should be. */
export function FormButton({ actionType, actionData, skipValidation = false, ...props }: FormButtonProps) {
  const formData = useForm()
  const dispatch = useFormDispatch()
  const { run, isBusy } = useButtonAction(actionType, actionData)
  function press() {
    if (actionType !== 'NAVIGATE_BACK') {
      if (!skipValidation && !isFormValid(formData, dispatch)) return
      if (formData.tos === false) return showAlert(t('errorTitles.tosMissing'), t('errorMessages.tosMissing'))
    }
    Keyboard.dismiss()
    run({ formData })
  }
  useSubmitButton(press)
  return <Button {...props} loading={isBusy} onPress={press} />
}
