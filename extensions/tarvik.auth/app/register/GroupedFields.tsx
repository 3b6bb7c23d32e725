import { openUrl } from '@app/device/links'
import { Icon, type StyleOf, Text, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { shallowEqual } from 'react-redux'
import { VrelCheckBox } from 'tarvik.core-ui/app/buttons/VrelCheckBox'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { resolveUrlPlaceholders } from 'tarvik.vrelmont/app/links/placeholders'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { answerTo, CUSTOM_FIELD, describeCustomUserField } from '../fields/customUserFields'
import type { Field } from '../fields/Field'
import { FieldEnd, FieldInput } from '../fields/FieldInput'
import type { FieldLook, SignupAttribute } from '../fields/fieldGroups'
import { describeField, type FieldName, fieldsNamed, gendersOf } from '../fields/profileFields'
import { RadioChoice } from '../fields/RadioChoice'
import { ConsentField, useListedConsents } from '../terms/Consents'
import { getDocuments } from '../terms/documents'
import { t } from '../texts'
import { FriendInviteCode } from './FriendInviteCode'
import { isUserFieldRequired, plainValue } from './registration'
import { INVITE_CODE, TERMS } from './signupSteps'
import type { Registration } from './useRegistration'

type Look = StyleOf<'tarvik.auth.GroupedRegisterScreen'>

interface PartProps {
  registration: Registration
  style: Look
  look: FieldLook
}

/** Makes most fields look like text inputs, aligned with the group's title. */
const fieldStyle = ({ textInputBox, ...style }: Look) => ({
  textInputStyle: textInputBox,
  switch: style.switch,
  countryButton: textInputBox,
  menu: style.materialDropDownButton,
  date: { dateTouchBody: { height: 'auto' }, dateInput: textInputBox },
  container: { paddingHorizontal: 0, marginHorizontal: 0 },
  label: { left: 0, top: -6 },
  longName: { marginHorizontal: 0 },
})

/** Differences from the same fields in `RegisterScreen`. */
const overrides: Partial<Record<FieldName, Partial<Field>>> = {
  email: { inputProps: { autoFocus: true } },
  birthday: { testID: 'auth.picker.birthday' },
  country: { testID: 'auth.input.country' },
}

/** Applies the client's settings for a field's appearance. */
function describe(field: Field, { label, keyboardType, allowedCountryCodes }: FieldLook, isMarked: boolean): Field {
  const inputProps = {
    focusHighlight: true,
    ...field.inputProps,
    ...(keyboardType && { keyboardType: keyboardType as 'default' }),
  }
  const hasLine = field.type === 'date' || field.type === 'location'
  const named = label ? { label: label + (isMarked ? ' *' : ''), placeholder: undefined } : undefined
  return { ...field, ...named, keepsLabel: true, inputProps, allowedCountryCodes, divider: hasLine && 'line' }
}

function ProfileInput({ name, registration, style, look }: PartProps & { name: FieldName }) {
  const { task, values, faults, markRequiredFields, change } = registration
  const isMarked = markRequiredFields && isUserFieldRequired(name, task, values)
  if (name === 'gender') return <GenderInput {...{ registration, style, look }} />
  const isPassword = name === 'password'
  return (
    <View style={{ ...style.fieldContainer, ...look.injectedStyle?.fieldContainer }}>
      {isPassword && look.description ? <Text styleName="md-gutter-bottom">{look.description}</Text> : null}
      <FieldInput
        field={describe({ ...describeField(name, task.authSettings, isMarked), ...overrides[name] }, look, isMarked)}
        value={values[name]}
        error={faults[name]}
        onChange={value => change({ [name]: value })}
        style={fieldStyle(style)}
      />
      {isPassword && look.footer_html ? <VrelHtml html={look.footer_html} styleName="md-gutter-vertical" /> : null}
    </View>
  )
}

function GenderInput({ registration, style, look }: PartProps) {
  const { task, values, faults, change } = registration
  const genders = gendersOf(task.authSettings, isUserFieldRequired('gender', task, values))
  return (
    <View style={{ ...style.fieldContainer, ...look.injectedStyle?.fieldContainer }}>
      <RadioChoice
        options={genders}
        value={values.gender?.value}
        onChange={gender => change({ gender })}
        label={t('registerScreen.placeholderGender')}
        style={style}
      />
      <FieldEnd error={faults.gender} style={fieldStyle(style)} />
    </View>
  )
}

/**
 * Returns a function that opens one of the client's documents. Placeholders in its address are replaced by the answers to the
 * client's own fields.
 */
function useOpenDocument({ values }: Registration) {
  const opensOutsideApp = useSelector(state => getVrelSettings(state, 'application')?.disable_internal_link_handling)
  return (url: string, title?: string) => {
    const custom_fields = Object.entries(values.customUserFields).map(([key, value]) => ({ key, value: plainValue(value) }))
    const address = resolveUrlPlaceholders(url, { custom_fields } as object)
    if (opensOutsideApp) void openUrl(address, true)
    else navigateToWebviewScreen(markAsFromSettings({ url: address, title, ignoreLoginProtection: true }))
  }
}

function TermsInput({ registration, style }: PartProps) {
  const documents = useSelector(getDocuments, shallowEqual)
  const openDocument = useOpenDocument(registration)
  const listed = useListedConsents()
  const accept = (tosAccepted: boolean) => registration.change({ tosAccepted })
  if (listed.length) {
    return (
      <View style={style.fieldContainer}>
        <ConsentField rows={listed} isAccepted={registration.values.tosAccepted} onChange={accept} onLinkPress={openDocument} />
      </View>
    )
  }
  const links = [
    { testID: 'auth.tosLink', text: t('groupedRegisterScreen.conditionsOfPrticipation'), url: documents.terms },
    { testID: 'auth.privacyLink', text: t('groupedRegisterScreen.privacyPolicy'), url: documents.privacyPolicy },
  ]
  return (
    <View styleName="horizontal" style={style.fieldContainer}>
      <VrelCheckBox
        testID="auth.tos.checkbox"
        accessibilityLabel={t('groupedRegisterScreen.tosDescription')}
        checked={registration.values.tosAccepted}
        checkedImage={<Icon name="checkbox-on" style={style.checkedIcon} />}
        unCheckedImage={<Icon name="checkbox-off" style={style.uncheckedIcon} />}
        style={style.checkBox}
        onChange={accept}
      />
      <View styleName="flexible md-gutter-left">
        <Text style={style.checkBoxDescription}>{t('groupedRegisterScreen.tosDescription')}</Text>
        {links.map(
          ({ testID, text, url }) =>
            url && (
              <Text
                key={testID}
                testID={testID}
                accessibilityRole="link"
                style={{ ...style.highlightedText, paddingVertical: 12 }}
                onPress={() => openDocument(url, text)}
              >
                {text}
              </Text>
            ),
        )}
      </View>
    </View>
  )
}

function InviteInput({ registration, style }: PartProps) {
  const { checked, value } = registration.values.friendInviteCode
  const change = (entered: object) => registration.change({ friendInviteCode: { checked, value, ...entered } })
  return (
    <FriendInviteCode
      isCheckboxChecked={checked}
      textValue={value}
      style={{ textInputBox: style.textInputBox }}
      onCheckboxChange={() => change({ checked: !checked })}
      onChangeText={text => change({ value: text })}
    />
  )
}

function CustomInput({ fieldKey, registration, style, look }: PartProps & { fieldKey: string }) {
  const { task, values, faults, markRequiredFields } = registration
  const definition = task.customFields.find(({ key }) => key === fieldKey)
  if (!definition) return null
  const isSwitch = definition.type === 'bool'
  const field = describeCustomUserField(definition, markRequiredFields)
  return (
    <View style={{ ...style.fieldContainer, ...look.injectedStyle?.fieldContainer }}>
      <FieldInput
        field={describe(isSwitch ? { ...field, testID: `auth.switch.${fieldKey}` } : field, look, false)}
        value={answerTo(definition, values, task.user)}
        error={faults[fieldKey]}
        onChange={value => registration.changeCustomField(definition, value)}
        style={fieldStyle(style)}
      />
    </View>
  )
}

export const canDraw = ({ key, type }: SignupAttribute): boolean =>
  type === CUSTOM_FIELD || key === TERMS || key === INVITE_CODE || fieldsNamed(key).length > 0

/** Draws one field. The field "name" has two inputs, one below the other. */
export function GroupedField({ attribute: { key, type }, ...part }: PartProps & { attribute: SignupAttribute }) {
  if (key === TERMS) return <TermsInput key={part.registration.terms} {...part} />
  if (type === CUSTOM_FIELD) return <CustomInput fieldKey={key} {...part} />
  if (key === INVITE_CODE) return <InviteInput {...part} />
  const [name, second] = fieldsNamed(key)
  if (!name || !second) return name && <ProfileInput name={name} {...part} />
  return (
    <View style={{ flex: 1 }}>
      {[name, second].map(one => (
        <View key={one}>
          <ProfileInput name={one} {...part} />
        </View>
      ))}
    </View>
  )
}
