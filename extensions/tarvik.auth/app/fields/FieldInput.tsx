import { type AnyComponent, Divider, DropDownMenu, FormGroup, isTextKind, Switch, type TextKind, View, variable } from '@app/kit'
import type { Country } from 'brivola.application/app/customer/currentCountry'
import dayjs from 'dayjs'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { t } from '../texts'
import { CountryPicker } from './CountryPicker'
import { getPlacePicker } from './customUserFields'
import type { Choice, Field, FieldInputProps, FieldType } from './Field'
import { Fault, Labelled, LongName, menuAsField, useIsTooLong } from './FieldParts'
import { PlaceField } from './LocationCustomUserField'
import { findChoice } from './offeredChoices'
import { TextField } from './TextField'
import { VrelDatePicker } from './VrelDatePicker'

/** Returns the chosen option, or the first one if nothing is chosen. */
const chosenOf = ({ options = [] }: Field, value: unknown): Choice | undefined => findChoice(options, value) ?? options[0]

function ChoiceField({ field, value, onChange, style }: FieldInputProps<Choice>) {
  return (
    <DropDownMenu
      styleName="horizontal"
      testID={field.testID}
      style={style?.menu ?? menuAsField}
      accessibilityLabel={field.label}
      options={field.options ?? []}
      selected={chosenOf(field, value)}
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

const DateField = ({ field, value, onChange, style }: FieldInputProps<string>) => (
  <VrelDatePicker
    testID={field.testID}
    accessibilityLabel={field.label}
    placeholder={field.placeholder ?? field.label}
    date={value}
    minDate={field.minDate}
    maxDate={field.maxDate}
    onDateChange={(_, picked) => onChange(dayjs(picked).format('YYYY-MM-DD'))}
    onClear={() => onChange('')}
    style={style?.date}
  />
)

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

const inputs: Record<Exclude<FieldType, TextKind>, AnyComponent> = {
  select: ChoiceField,
  bool: SwitchField,
  date: DateField,
  country: CountryField,
  location: PlaceField,
}

interface FieldEndProps extends Pick<Field, 'divider'>, Pick<FieldInputProps, 'error' | 'style'> {
  /** The field's name, for screen readers. */
  name?: string
}

/** Shows the line below a field, and its error. */
export const FieldEnd = ({ divider, name, error, style }: FieldEndProps) => (
  <>
    {(divider || error) && (
      <Divider styleName={divider || 'line'} style={error ? { height: 2, backgroundColor: variable('errorColor') } : undefined} />
    )}
    <Fault fault={error} name={name} style={{ paddingHorizontal: 15, marginBottom: 15, ...style?.container }} />
  </>
)

const showsOwnName = ({ type }: Field) => type === 'bool' || type === 'location'

/** Returns whether the field's content hides the placeholder. */
function isFilled(field: Field, value: unknown): boolean {
  if (showsOwnName(field)) return false
  if (field.type === 'select') return chosenOf(field, value)?.title !== field.label
  if (field.type === 'country') return Boolean((value as Country | undefined)?.cca2)
  return String(value ?? '') !== ''
}

/** Removes the field's name from its placeholder and options, because the label above already shows it. */
function withoutName(field: Field, name: string): Field {
  const { placeholder = name, options } = field
  const choose = t('loginFlow.choosePlaceholder')
  return {
    ...field,
    placeholder: placeholder === name ? '' : placeholder,
    options: options?.map(option => (option.title === name ? { ...option, title: choose } : option)),
  }
}

/** Draws a form field: its description, label and input, and its error. */
export function FieldInput(props: FieldInputProps) {
  const { field, value, error, style } = props
  const isTooLong = useIsTooLong()
  const Input: AnyComponent | undefined = isTextKind(field.type) ? TextField : inputs[field.type]
  if (!Input || (field.type === 'location' && !(field.category && getPlacePicker()))) return null
  const { divider = 'line' } = field
  // Texts of several lines would scroll behind a name inside the field.
  const nameAbove = field.type === 'longText' ? field.label : [field.placeholder, field.label].find(isTooLong)
  const longName = field.keepsLabel && !showsOwnName(field) && nameAbove
  return (
    <>
      {Boolean(field.description) && field.type !== 'bool' && (
        <FormGroup>
          <VrelHtml html={field.description!} containerStyle={props.style?.container} />
        </FormGroup>
      )}
      {longName ? (
        <>
          <LongName style={style?.longName}>{longName}</LongName>
          <Input {...props} field={withoutName(field, longName)} />
        </>
      ) : (
        <Labelled label={field.label} isFilled={Boolean(field.keepsLabel) && isFilled(field, value)} style={style?.label}>
          <Input {...props} />
        </Labelled>
      )}
      <FieldEnd divider={divider} name={field.label} error={error} style={props.style} />
    </>
  )
}
