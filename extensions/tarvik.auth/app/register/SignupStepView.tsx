import { Text, View } from '@app/kit'
import { t } from '../texts'
import { CustomUserFieldInput } from './CustomUserFieldInput'
import { type InputProps, inputs } from './inputs'
import { CUSTOM_FIELD } from './signupSteps'
import type { SignupAttribute, SignupGroup } from './types'

const titleStyle = { margin: 15 }
const hintStyle = { marginTop: 10, marginHorizontal: 15 }

/** The fields of the current step, in groups. */
export function SignupStepView({ registration, style }: InputProps) {
  const { steps, stepIndex, markRequiredFields, task } = registration

  function renderInput({ key, type }: SignupAttribute) {
    if (type === CUSTOM_FIELD) {
      const field = task.customFields.find(entry => entry.key === key)
      return field && <CustomUserFieldInput key={key} {...{ field, registration, style }} />
    }
    const Input = inputs.get(key)
    return Input && <Input key={key} registration={registration} style={style} />
  }
  const renderGroup = ({ title, attributes, hideRequiredHint }: SignupGroup, index: number) => (
    <View key={`${stepIndex}.${index}`}>
      {Boolean(title) && (
        <View style={titleStyle}>
          <Text>{title}</Text>
        </View>
      )}
      {attributes.map(renderInput)}
      {markRequiredFields && !hideRequiredHint && <Text style={hintStyle}>{t('registerScreen.requiredFormMessage')}</Text>}
    </View>
  )
  return <>{steps[stepIndex]?.groups.map(renderGroup)}</>
}
