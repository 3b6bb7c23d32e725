import { Divider, DropDownMenu, FormGroup, Switch, TextInput, View } from '@app/kit'
import type { ComponentType } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { LocationCustomUserField } from '../fields/LocationCustomUserField'
import { VrelDatePicker } from '../fields/VrelDatePicker'
import { getValidMomentDate } from '../profile/attributeValidators'
import { getCustomUserFieldSwitchValue } from '../profile/customFieldSwitch'
import type { CustomUserField } from '../state/types'
import { choicesOf } from './customFieldValues'
import { DATE_FORMAT, type InputProps, menuAsField } from './inputs'
import { customFieldPlaceholder } from './placeholders'

interface FieldProps extends InputProps {
  field: CustomUserField
  value: any
  placeholder: string
  testID: string
  onChange: (value: unknown) => void
}

const Description = ({ html, styleName }: { html?: string; styleName?: string }) =>
  html ? (
    <FormGroup>
      <VrelHtml html={html} styleName={styleName} />
    </FormGroup>
  ) : null

const TextField = ({ field, value = '', placeholder, testID, onChange, style }: FieldProps) => (
  <>
    <Description html={field.metadata?.description} />
    <TextInput
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="done"
      keyboardType={field.type === 'number' ? 'numeric' : 'default'}
      maxLength={field.metadata?.max_length}
      testID={testID}
      accessibilityLabel={field.name || placeholder}
      placeholder={placeholder}
      value={value}
      onChangeText={onChange}
      style={style.textInputStyle}
    />
    <Divider styleName="line" />
  </>
)

const ChoiceField = ({ field, value, placeholder, testID, onChange }: FieldProps) => (
  <>
    <Description html={field.metadata?.description} />
    <DropDownMenu
      styleName="horizontal"
      testID={testID}
      style={menuAsField}
      accessibilityLabel={field.name}
      options={choicesOf(field, placeholder)}
      selected={value}
      titleKey="title"
      valueKey="value"
      onSelect={onChange}
    />
    <Divider styleName="line" />
  </>
)

const SwitchField = ({ field, testID, registration, style }: FieldProps) => (
  <>
    <View styleName="horizontal v-center md-gutter-horizontal">
      <Switch
        testID={testID}
        accessibilityLabel={field.name}
        value={getCustomUserFieldSwitchValue(field, registration.values, registration.task.user)}
        onValueChange={isOn => registration.switchCustomField(field, isOn)}
        {...style.switch}
      />
      <View style={{ flex: 1 }}>{field.metadata?.description ? <VrelHtml html={field.metadata.description} /> : null}</View>
    </View>
    <Divider styleName="line" />
  </>
)

const DateField = ({ field, value, placeholder, testID, onChange }: FieldProps) => (
  <>
    <Description html={field.metadata?.description} styleName="md-gutter-top md-gutter-horizontal" />
    <VrelDatePicker
      testID={testID}
      format={DATE_FORMAT}
      placeholder={placeholder}
      date={value && getValidMomentDate(value)?.format(DATE_FORMAT)}
      onDateChange={text => onChange(getValidMomentDate(text)?.format('YYYY-MM-DD'))}
    />
    <Divider styleName="line" />
  </>
)

const PlaceField = ({ field, value, placeholder, testID, onChange }: FieldProps) => (
  <LocationCustomUserField
    customUserField={field}
    value={value}
    placeholder={placeholder}
    testID={testID}
    setCustomUserFieldValue={(_key, place) => onChange(place)}
  />
)

const kinds = new Map<string, ComponentType<FieldProps>>([
  ['text', TextField],
  ['number', TextField],
  ['select', ChoiceField],
  ['bool', SwitchField],
  ['date', DateField],
  ['location', PlaceField],
])

/** A field that the client has added to his customers' profiles. */
export function CustomUserFieldInput({ field, registration, style }: InputProps & { field: CustomUserField }) {
  const Field = kinds.get(field.type)
  if (!Field) return null
  return (
    <Field
      {...{ field, registration, style }}
      value={registration.values.customUserFields[field.key]}
      placeholder={customFieldPlaceholder(field, registration.markRequiredFields)}
      testID={`auth.input.${field.key}`}
      onChange={value => registration.setCustomUserFieldValue(field.key, value)}
    />
  )
}
