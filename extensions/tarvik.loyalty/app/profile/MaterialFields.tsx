import { Caption, Heading, type StyleOf, Text, TouchableOpacity, View, withFont } from '@app/kit'
import { entry } from '@app/resources'
import { getAllowedCountries, getAppSettings, getVrelSettings } from '@app/settings/selectors'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { FieldEnd, FieldInput } from 'tarvik.auth/app/fields/FieldInput'
import { useIsTooLong } from 'tarvik.auth/app/fields/FieldParts'
import type { FieldName } from 'tarvik.auth/app/fields/profileFields'
import { RadioChoice } from 'tarvik.auth/app/fields/RadioChoice'
import { ProfileImage } from 'tarvik.auth/app/profile/ProfileImage'
import { shortAddress } from 'tarvik.auth/app/profile/profileFormFields'
import { isProfileOnDevice } from 'tarvik.auth/app/state/selectors'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { t } from '../texts'
import { describeCustomFormField, describeFormField, labelOf } from './describeFormField'
import type { FieldLook, PlacedField } from './materialLayout'
import type { ProfileForm } from './useProfileForm'

type Look = StyleOf<'tarvik.loyalty.MaterialEditProfileScreen'>

interface FieldProps {
  form: ProfileForm
  style: Look
  look: FieldLook
  /** True if the field shares a row with others. */
  isInRow?: boolean
  /** True if another field follows in the same row. A gap is then added. */
  hasNeighbour?: boolean
}

interface FrameProps extends Pick<FieldProps, 'style' | 'isInRow' | 'hasNeighbour'> {
  label?: string
  info?: string
  children: ReactNode
}

/** Returns the style of the box around a field. Fields in the same row share the row's width. */
export function frameStyle(
  { fieldContainer, rowFieldContainer }: Pick<Look, 'fieldContainer' | 'rowFieldContainer'>,
  isInRow = false,
  hasNeighbour = false,
): object {
  const { flex, ...alone } = fieldContainer
  return { ...alone, ...(isInRow && { flex }), ...(hasNeighbour && rowFieldContainer) }
}

const Frame = ({ label = '', info = '', isInRow, hasNeighbour, style, children }: FrameProps) => (
  <View style={frameStyle(style, isInRow, hasNeighbour)}>
    {label !== '' && <Caption style={withFont(style.fieldLabel)}>{label}</Caption>}
    {info !== '' && <Text style={style.fieldInfoText}>{info}</Text>}
    {children}
  </View>
)

const inputStyle = (style: Look) => ({
  textInputStyle: style.textInputBox,
  switch: style.switch,
  menu: style.materialDropDownButton,
  date: { dateTouchBody: style.dateTouchBody, dateInput: style.textInputBox },
  container: { paddingHorizontal: 0 },
})

/** Returns the points that the customer earns by filling in a field, or 0 if they have already earned them. */
export function getAwardablePoints(user: UserProfile, points: Record<string, number> | undefined, name: string): number {
  const awarded = entry(user.awarded_points?.attribute_points, name)
  const count = entry(points, name)
  return !awarded && Number.isInteger(count) ? count! : 0
}

function useInfo({ user }: ProfileForm, name: 'birthday' | 'address'): string {
  const points = useSelector(state => getVrelSettings(state, 'loyalty')?.attribute_points)
  const isUnknownToServer = useSelector(isProfileOnDevice)
  const isTold = name === 'birthday' ? user?.birthday : shortAddress.every(part => String(user?.address?.[part] ?? '').trim())
  if (!user || isTold) return ''
  // Customers without an account only get these points when they register.
  const count = isUnknownToServer ? 0 : getAwardablePoints(user, points, name)
  return t(`materialEditProfileScreen.${name}InfoText`, { count, points: count })
}

function ProfileField({ name, form, look, ...place }: FieldProps & { name: FieldName }) {
  const { label = labelOf(name), keyboardType } = look
  const info = useInfo(form, 'birthday')
  const allowed = useSelector(getAllowedCountries)
  const { style } = place
  const value = form.fieldOf(name)
  const error = form.faults[name]
  const field = describeFormField(name, form, value, label)
  return (
    <Frame {...place} label={label} info={name === 'birthday' ? info : ''}>
      {name === 'gender' ? (
        <>
          <RadioChoice
            options={form.genders}
            value={value}
            onChange={chosen => form.change(name, chosen.value)}
            label={label}
            style={style}
          />
          <FieldEnd divider={false} error={error} style={inputStyle(style)} />
        </>
      ) : (
        <FieldInput
          field={{
            ...field,
            // In this design, the inputs for countries and drop-down menus already draw a line below themselves.
            ...(name === 'country' && { divider: false }),
            allowedCountryCodes: look.allowedCountryCodes ?? allowed,
            inputProps: { ...field.inputProps, ...(keyboardType && { keyboardType: keyboardType as 'default' }) },
          }}
          value={value}
          error={error}
          onChange={entered => form.change(name, entered)}
          style={inputStyle(style)}
        />
      )}
    </Frame>
  )
}

function CustomField({ field, form, look, ...place }: FieldProps & { field: CustomUserField }) {
  const { key, type, metadata } = field
  const placeholder = look.label ?? field.name
  const description = metadata?.description ?? ''
  const value = form.customFieldOf(field)
  const isSwitch = type === 'bool'
  const isTooLong = useIsTooLong()
  return (
    <Frame {...place} label={isSwitch || !description || isTooLong(placeholder) ? placeholder : ''}>
      {!isSwitch && description !== '' && <VrelHtml html={description} styleName="" />}
      <FieldInput
        field={{
          ...describeCustomFormField(field, value, placeholder),
          ...(isSwitch && { description }),
          ...(type === 'select' && { divider: false }),
        }}
        value={value}
        error={form.faults[key]}
        onChange={entered => (isSwitch ? form.switchCustomField(field, entered === true) : form.changeCustomField(key, entered))}
        style={inputStyle(place.style)}
      />
    </Frame>
  )
}

function AddressFields({ names, form, style, look }: FieldProps & { names: FieldName[] }) {
  const info = useInfo(form, 'address')
  return (
    <View style={{ marginTop: 30 }}>
      <Heading styleName="bold-font md-gutter-horizontal" style={{ fontSize: 20 }}>
        {look.label ?? t('materialEditProfileScreen.address')}
      </Heading>
      {info !== '' && (
        <Text styleName="md-gutter-horizontal" style={style.fieldInfoText}>
          {info}
        </Text>
      )}
      {names.map(name => (
        <ProfileField key={name} name={name} form={form} style={style} look={{}} />
      ))}
    </View>
  )
}

/** Shows the customer's photo, and lets them choose a new one. The new photo is uploaded when the form is saved. */
export function PhotoField({ form, size = 120 }: { form: ProfileForm; size?: number }) {
  const isEnabled = useSelector(getAppSettings)?.enable_profile_picture
  const uri = form.updatedImage?.uri ?? form.user?.photos?.[0]?.photo_url
  if (!isEnabled) return null
  return (
    <TouchableOpacity
      testID="button.profileImage"
      accessibilityRole="imagebutton"
      accessibilityLabel={t('editProfileScreen.accessibility.profileImageEditButtonLabel')}
      styleName="md-gutter-vertical"
      onPress={form.pickImage}
    >
      <ProfileImage isEditable uri={uri} imageHeight={size} />
    </TouchableOpacity>
  )
}

/** Draws one entry of the form: a field, the address, or the photo. */
export function MaterialField({ placed, ...props }: Omit<FieldProps, 'look'> & { placed: PlacedField }) {
  const fieldProps = { ...props, look: placed.look }
  switch (placed.kind) {
    case 'field':
      return <ProfileField {...fieldProps} name={placed.name} />
    case 'custom':
      return <CustomField {...fieldProps} field={placed.field} />
    case 'address':
      return <AddressFields {...fieldProps} names={placed.names} />
    case 'picture':
      return <PhotoField form={props.form} />
    default:
      return null
  }
}
