import { getExtension } from '@app/framework'
import { type AnyComponent, Button, KeyboardAwareScrollView, Screen, type StyleOf, Text } from '@app/kit'
import { useRef, useState } from 'react'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import type { FormAnswers } from 'tarvik.form-builder/app/form'
import type { Bounty } from '../../records'
import { t } from '../../texts'

type Generator = AnyComponent & {
  validateFormData(data: FormAnswers | undefined, definition: object, showAlert: boolean): boolean
  prepareDataForSubmission(data: FormAnswers, definition: object, prefix: string): Promise<FormData>
}

/**
 * Returns the state of the form that customers have to fill in for this reward. If the build doesn't contain the extension for
 * forms, there is no form.
 */
export function useRewardForm({ id, app_form: form }: Bounty) {
  const keptAs = `reward ${id}`
  const { forget } = useTyped(keptAs)
  const [Generator] = useState(() => getExtension<{ FormGenerator?: Generator }>('tarvik.form-builder')?.FormGenerator)
  const [values, setValues] = useState<FormAnswers>()
  const [isOpen, setOpen] = useState(false)
  const definition = form?.form_definition ?? {}
  const hasForm = Boolean(Generator && definition.sections?.length)
  return {
    Generator,
    keptAs,
    isOpen,
    setOpen,
    setValues,
    forget,
    /** Shows the form again at the next press, so that customers can correct an answer that the server has rejected. */
    reopen: () => setValues(undefined),
    /** False while the phone is copying a photo into the form. */
    isComplete: values !== undefined,
    /** True if there is no form, or if the customer has opened it and its answers are valid. */
    isValid: !hasForm || (values !== undefined && Generator!.validateFormData(values, definition, false)),
    /** Returns the answers as a part of the request's body, or undefined if the customer has entered nothing. */
    createBody: async () =>
      hasForm && values && Object.keys(values).length
        ? Generator!.prepareDataForSubmission(values, definition, 'form_data__')
        : undefined,
  }
}

interface RewardFormProps {
  bounty: Bounty
  form: ReturnType<typeof useRewardForm>
  isBusy: boolean
  onConfirm: () => void
  style: StyleOf<'tarvik.loyalty.RedeemShippingRewardScreen'>
}

/** Shows the form in place of the reward's screen until the customer confirms or cancels it. */
export function RewardForm({ bounty, form, isBusy, onConfirm, style }: RewardFormProps) {
  const { Generator, keptAs, setOpen, setValues, forget } = form
  const check = useRef<() => boolean>(null)
  const close = () => setOpen(false)
  function cancel() {
    close()
    setValues(undefined)
    forget()
  }
  function confirm() {
    if (!check.current?.()) return
    close()
    onConfirm()
  }
  return (
    <Screen testID="screen.rewardForm" style={style.container}>
      <KeyboardAwareScrollView>
        {Generator && (
          <Generator
            form={bounty.app_form}
            keptAs={keptAs}
            onFormChange={setValues}
            check={check}
            style={{ textInputStyle: style.textInputStyle }}
          />
        )}
        <VrelButton
          testID="rewardForm.confirm"
          fullWidth
          styleName="general lg-vrel-button"
          viewStyle={{ paddingHorizontal: 15, marginTop: 15 }}
          loading={isBusy}
          disabled={!form.isComplete}
          onPress={confirm}
        >
          {t('redeemShippingRewardScreen.customFormConfirm')}
        </VrelButton>
        <Button testID="rewardForm.cancel" styleName="clear md-gutter-vertical" onPress={cancel}>
          <Text>{t('redeemShippingRewardScreen.customFormCancel')}</Text>
        </Button>
      </KeyboardAwareScrollView>
    </Screen>
  )
}
