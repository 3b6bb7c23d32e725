import { Divider, Text, View } from '@app/kit'
import { FieldInput } from 'tarvik.auth/app/fields/FieldInput'
import { loginProviderOf } from 'tarvik.auth/app/profile/newEmail'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { t } from '../texts'
import type { PasswordFieldName } from './passwordRules'
import type { PasswordFormState } from './usePasswordForm'

const inputs = {
  oldPassword: { type: 'currentPassword', text: 'passwordChange.placeholderoldPW' },
  newPassword: { type: 'newPassword', text: 'passwordChange.placeholdernewPW' },
  newPasswordRepeat: { type: 'newPassword', text: 'passwordChange.placeholdernewPWRepeat' },
} as const

interface PasswordFormProps {
  form: PasswordFormState
  /** Heading for customers who have no password yet. The text below it explains why they can set one. */
  title?: string
  buttonStyleName?: string
}

/** The inputs for a new password, and the button that saves it. */
export function PasswordForm({ form, title = '', buttonStyleName }: PasswordFormProps) {
  const renderInput = (name: PasswordFieldName) => {
    const { type, text } = inputs[name]
    return (
      <FieldInput
        key={name}
        field={{ type, label: t(text), testID: `input.${name}`, keepsLabel: true }}
        value={form.input[name]}
        error={form.faults[name]}
        onChange={value => form.type(name, String(value))}
      />
    )
  }
  const loginProvider = loginProviderOf(form.user)
  return (
    <>
      {form.task === 'change' ? (
        renderInput('oldPassword')
      ) : (
        <>
          <View styleName="md-gutter">
            {title !== '' && (
              <Text styleName="bold-font" style={{ marginBottom: 10 }}>
                {title}
              </Text>
            )}
            {loginProvider !== '' && <Text>{t('passwordChange.setPasswordDescription', { loginProvider })}</Text>}
          </View>
          <Divider styleName="line" />
        </>
      )}
      {renderInput('newPassword')}
      {renderInput('newPasswordRepeat')}
      <VrelButton
        testID="button.save"
        iconName="reset_password"
        styleName={buttonStyleName}
        loading={form.isBusy}
        viewStyle={{ marginVertical: 25 }}
        onPress={form.save}
      >
        <Text>{t('profileSaveButtonText')}</Text>
      </VrelButton>
    </>
  )
}
