import { type AnyComponent, Divider, DropDownMenu, FormGroup, MarkedPlace, Switch, Text, View, variable } from '@app/kit'
import type { Country } from 'brivola.application/app/customer/currentCountry'
import dayjs from 'dayjs'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { CountryPicker } from './CountryPicker'
import { getPlacePicker } from './customUserFields'
import { getValidMomentDate } from './dates'
import type { Choice, Field, FieldInputProps, FieldType } from './Field'
import { PlaceField } from './LocationCustomUserField'
import { TextField } from './TextField'
import { VrelDatePicker } from './VrelDatePicker'

const GERMAN_DATE = 'DD.MM.YYYY'

/** A menu between text fields looks like one of them. */
const menuAsField = {
  horizontalContainer: { minHeight: 55 },
  selectedOption: { width: '100%', justifyContent: 'space-between' },
}

function ChoiceField({ field, value, onChange, style }: FieldInputProps<Choice>) {
  const { options = [] } = field
  const chosen = typeof value === 'object' && value !== null ? value.value : value
  return (
    <DropDownMenu
      styleName="horizontal"
      testID={field.testID}
      style={style?.menu ?? menuAsField}
      accessibilityLabel={field.label}
      options={options}
      selected={options.find(option => option.value === chosen) ?? options[0]}
      titleKey="title"
      valueKey="value"
      onSelect={onChange}
    />
  )
}

const SwitchField = ({ field, value, onChange, style }: FieldInputProps<boolean>) => (
  <View styleName="horizontal v-center md-gutter-horizontal" style={style?.container}>
    <Switch
      testID={field.testID}
      accessibilityLabel={field.label}
      value={value === true}
      onValueChange={onChange}
      {...style?.switch}
    />
    <View style={{ flex: 1 }}>{field.description ? <VrelHtml html={field.description} /> : null}</View>
  </View>
)

function DateField({ field, value, onChange, style }: FieldInputProps<string>) {
  const { dateFormat = GERMAN_DATE } = field
  return (
    <VrelDatePicker
      testID={field.testID}
      accessibilityLabel={field.label}
      format={dateFormat}
      placeholder={field.placeholder ?? field.label}
      date={value && getValidMomentDate(value)?.format(dateFormat)}
      onDateChange={(_, picked) => onChange(dayjs(picked).format('YYYY-MM-DD'))}
      style={style?.date}
    />
  )
}

const CountryField = ({ field, value, onChange, style }: FieldInputProps<Country>) => (
  <CountryPicker
    testID={field.testID}
    placeholder={field.placeholder ?? field.label}
    selectedCountry={value ?? undefined}
    allowedCountryCodes={field.allowedCountryCodes}
    onChange={onChange}
    style={{ button: style?.countryButton }}
  />
)

const inputs: Record<FieldType, AnyComponent> = {
  text: TextField,
  number: TextField,
  email: TextField,
  password: TextField,
  phone: TextField,
  select: ChoiceField,
  bool: SwitchField,
  date: DateField,
  country: CountryField,
  location: PlaceField,
}

/** The line below a field, and what is wrong with it. */
export const FieldEnd = ({ divider, error, style }: Pick<Field, 'divider'> & Pick<FieldInputProps, 'error' | 'style'>) => (
  <>
    {(divider || error) && (
      <Divider styleName={divider || 'line'} style={error ? { height: 2, backgroundColor: variable('errorColor') } : undefined} />
    )}
    {error && (
      <MarkedPlace mark={error}>
        <Text accessibilityRole="alert" styleName="md-gutter-horizontal sm-gutter-vertical" style={style?.container}>
          {error.message}
        </Text>
      </MarkedPlace>
    )}
  </>
)

/** One field of any form: what it is for, the input, what is wrong with it. */
export function FieldInput(props: FieldInputProps) {
  const { field, error } = props
  const Input = inputs[field.type]
  if (!Input || (field.type === 'location' && !(field.category && getPlacePicker()))) return null
  const { divider = 'line' } = field
  return (
    <>
      {Boolean(field.description) && field.type !== 'bool' && (
        <FormGroup>
          <VrelHtml html={field.description!} containerStyle={props.style?.container} />
        </FormGroup>
      )}
      <Input {...props} />
      <FieldEnd divider={divider} error={error} style={props.style} />
    </>
  )
}
