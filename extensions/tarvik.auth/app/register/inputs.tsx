import { Divider, DropDownMenu, View } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import type { ComponentType } from 'react'
import { shallowEqual } from 'react-redux'
import { VrelCheckBox } from 'tarvik.vrelmont/app/buttons/VrelCheckBox'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { getDocuments } from '../consent/documents'
import { consentText } from '../consentText'
import { CountryPicker } from '../fields/CountryPicker'
import { VrelDatePicker } from '../fields/VrelDatePicker'
import { t } from '../texts'
import { FieldCaption } from './FieldCaption'
import { ProfileInput, textFields } from './ProfileInput'
import { getPlaceholder } from './placeholders'
import type { GenderOption } from './types'
import type { Registration } from './useRegistration'

export interface InputProps {
  registration: Registration
  style: any
}

/** The server's form, whatever the customer's country writes. */
export const DATE_FORMAT = 'DD.MM.YYYY'

const captioned = { marginBottom: 15 }
/** A menu between text fields looks like one of them. */
export const menuAsField = {
  horizontalContainer: { minHeight: 55 },
  selectedOption: { width: '100%', justifyContent: 'space-between' },
}

function gendersOf({ task }: Registration): GenderOption[] {
  const own = task.authSettings.genders_list
  if (Array.isArray(own) && own.length) return own
  return [
    { title: t('registerScreen.genderFemaleText'), value: 'female' },
    { title: t('registerScreen.genderMaleText'), value: 'male' },
  ]
}

function GenderInput({ registration }: InputProps) {
  const options = [{ title: getPlaceholder('gender', registration), value: 0 }, ...gendersOf(registration)]
  const { selectedGender } = registration.values
  return (
    <>
      <FieldCaption text={t('requireGenderText')} style={captioned} />
      <DropDownMenu
        styleName="horizontal"
        testID="auth.input.gender"
        style={menuAsField}
        accessibilityLabel={getPlaceholder('gender', registration)}
        options={options}
        selected={options.find(({ value }) => value === selectedGender?.value) ?? options[0]}
        titleKey="title"
        valueKey="value"
        onSelect={(option: GenderOption) => registration.change({ selectedGender: option })}
      />
      <Divider styleName="line" />
    </>
  )
}

const BirthdayInput = ({ registration }: InputProps) => (
  <>
    <FieldCaption text={t('requireBirthdayText')} />
    <VrelDatePicker
      testID="auth.input.birthday"
      format={DATE_FORMAT}
      placeholder={getPlaceholder('birthday', registration)}
      date={registration.values.birthday}
      onDateChange={birthday => registration.change({ birthday })}
    />
    <Divider styleName="line visibility-fix" />
  </>
)

const CountryInput = ({ registration, style }: InputProps) => (
  <>
    <CountryPicker
      testID="auth.input.countryPicker"
      placeholder={getPlaceholder('country', registration)}
      selectedCountry={registration.values.country}
      onChange={country => registration.change({ country })}
      style={{ button: style.conutryPickerButton }}
    />
    <Divider styleName="line" />
  </>
)

function TermsInput({ registration, style }: InputProps) {
  const documents = useSelector(getDocuments, shallowEqual)
  const html = consentText('tosText', documents)
  return (
    <View styleName="horizontal v-center" style={{ margin: 10 }}>
      <View style={{ flex: 1 }}>
        <VrelCheckBox
          testID="auth.input.tosCheckbox"
          accessibilityLabel={html.replace(/<[^>]*>/g, '')}
          checked={registration.values.tosAccepted}
          description=""
          style={style.checkBox}
          onChange={tosAccepted => registration.change({ tosAccepted })}
        />
      </View>
      <View style={{ flex: 9 }}>
        <VrelHtml html={html} />
      </View>
    </View>
  )
}

const NameInputs = (props: InputProps) => (
  <>
    <ProfileInput {...props} field="firstName" />
    <ProfileInput {...props} field="lastName" />
  </>
)

const textInput = (field: string) => (props: InputProps) => <ProfileInput {...props} field={field} />

/** Key of a step's entry → what the customer fills in. */
export const inputs = new Map<string, ComponentType<InputProps>>([
  ...Object.keys(textFields).map(field => [field, textInput(field)] as const),
  ['name', NameInputs],
  ['gender', GenderInput],
  ['birthday', BirthdayInput],
  ['country', CountryInput],
  ['terms_and_privacy', TermsInput],
])
