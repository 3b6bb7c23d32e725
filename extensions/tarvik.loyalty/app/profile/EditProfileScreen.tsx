import { bindStyle, Caption, Divider, FormGroup, KeyboardAwareScrollView, type StyleOf, Text, View } from '@app/kit'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { hasInput } from 'tarvik.auth/app/fields/customUserFields'
import { FieldInput } from 'tarvik.auth/app/fields/FieldInput'
import { useIsTooLong } from 'tarvik.auth/app/fields/FieldParts'
import type { FieldName } from 'tarvik.auth/app/fields/profileFields'
import { plainAnswer } from 'tarvik.auth/app/fields/sentAnswers'
import { profileFormFields } from 'tarvik.auth/app/profile/profileFormFields'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { useSaveItem } from '../account/useSaveItem'
import { ext } from '../names'
import { t } from '../texts'
import { describeCustomFormField, describeFormField, labelOf } from './describeFormField'
import { PhotoField } from './MaterialFields'
import { isEditable } from './materialLayout'
import { ProfileFormFrame } from './ProfileFormFrame'
import { type ProfileForm, useProfileForm } from './useProfileForm'

interface FieldProps {
  form: ProfileForm
  isCompact: boolean
  style: StyleOf<'tarvik.loyalty.EditProfileScreen'>
}

function inputStyle({ isCompact, style }: FieldProps) {
  const value = { fontWeight: isCompact ? 'bold' : 'normal' }
  return {
    textInputStyle: value,
    date: { dateText: value },
    switch: style.switch,
    countryButton: style.countryPickerStyle?.button,
  }
}

function ProfileField({ name, ...props }: FieldProps & { name: FieldName }) {
  const { form } = props
  const value = form.fieldOf(name)
  return (
    <>
      <FormGroup>
        <Caption>{labelOf(name)}</Caption>
      </FormGroup>
      <FieldInput
        field={describeFormField(name, form, value)}
        value={value}
        error={form.faults[name]}
        onChange={entered => form.change(name, name === 'gender' ? plainAnswer(entered) : entered)}
        style={inputStyle(props)}
      />
    </>
  )
}

/** Returns the heading of a custom field: its name, or its description for switches and empty fields. */
function headingOf({ name, metadata }: CustomUserField, value: unknown): string {
  const isEmpty = typeof value === 'boolean' || !value
  return (isEmpty && metadata?.description) || name
}

function CustomField({ field, ...props }: FieldProps & { field: CustomUserField }) {
  const { form } = props
  const { key, name, type, metadata } = field
  const value = form.customFieldOf(field)
  const isSwitch = type === 'bool'
  const placeholder = type === 'select' ? (metadata?.placeholder ?? name) : name
  const heading = headingOf(field, value)
  const isTooLong = useIsTooLong()
  return (
    <>
      <FormGroup>
        {(isSwitch || heading === name || isTooLong(name)) && <Caption>{name}</Caption>}
        {!isSwitch && heading !== name && <VrelHtml html={heading} styleName="md-gutter-horizontal" />}
      </FormGroup>
      <FieldInput
        field={{ ...describeCustomFormField(field, value, placeholder), ...(isSwitch && { description: heading }) }}
        value={value}
        error={form.faults[key]}
        onChange={entered => form.changeCustomField(key, entered)}
        style={inputStyle(props)}
      />
    </>
  )
}

/** The older design of the profile form, with all fields below or beside the photo. */
export const EditProfileScreen = bindStyle(ext('EditProfileScreen'))<
  ScreenProps<{ newEditProfileLayout?: string; onClose?: () => void }>
>(props => {
  const { navigation, style } = props
  const params = getRouteParams(props)
  const isCompact = params.newEditProfileLayout === 'yes'
  const form = useProfileForm({ newEditProfileLayout: params.newEditProfileLayout, onClose: params.onClose })
  const fields = profileFormFields.classic.filter(name => isEditable(name, form))
  const customFields = form.editableFields.filter(hasInput)
  const save = () => form.save({ fields, customFields })
  useSaveItem(navigation, Boolean(form.user) && !form.isSaving, save)

  const part = { form, isCompact, style }
  const footer = t('editProfileScreen.footerExplanation')
  const renderForm = () => fields.map(name => <ProfileField key={name} name={name} {...part} />)
  return (
    <ProfileFormFrame testID="screen.editProfile" form={form}>
      {() => (
        <>
          <Divider styleName="line" />
          <KeyboardAwareScrollView>
            {isCompact ? (
              <View styleName="horizontal" style={{ alignItems: 'flex-start' }}>
                <View styleName="md-gutter-left">
                  <PhotoField form={form} size={64} />
                </View>
                <View style={{ flex: 1 }}>{renderForm()}</View>
              </View>
            ) : (
              <>
                <PhotoField form={form} />
                {renderForm()}
              </>
            )}
            {customFields.map(field => (
              <CustomField key={field.key} field={field} {...part} />
            ))}
            {footer !== '' && <VrelHtml html={footer} styleName="md-gutter-top md-gutter-horizontal" />}
            {!isCompact && (
              <VrelButton testID="button.save" iconName="reset_password" viewStyle={{ marginVertical: 25 }} onPress={save}>
                <Text>{t('profileSaveButtonText')}</Text>
              </VrelButton>
            )}
          </KeyboardAwareScrollView>
        </>
      )}
    </ProfileFormFrame>
  )
})

export default EditProfileScreen
