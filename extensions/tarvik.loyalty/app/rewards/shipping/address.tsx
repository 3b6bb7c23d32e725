import { Caption, Divider, type StyleOf, Text, TouchableOpacity, View } from '@app/kit'
import type { AnyRecord } from '@app/resources'
import { listOf, text } from '@app/settings/readers'
import { getVrelSettings } from '@app/settings/selectors'
import { getCustomUserFieldByKey } from 'brivola.application/app/customer/customFields'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { useSelector } from 'brivola.redux/app/state'
import { Fragment, useMemo } from 'react'
import { Labelled } from 'tarvik.auth/app/fields/FieldParts'
import { choicesOf, findChoice } from 'tarvik.auth/app/fields/offeredChoices'
import { TextField } from 'tarvik.auth/app/fields/TextField'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { useFreshProfile } from 'tarvik.auth/app/profile/useFreshProfile'
import { getCustomUserFields } from 'tarvik.auth/app/state/selectors'
import { navigateToAccountEditScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { streetOf } from 'tarvik.vrelmont/app/texts/formats'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { checkAddress } from './checkAddress'

type Look = StyleOf<'tarvik.loyalty.RedeemShippingRewardScreen'>

/**
 * Returns the profile data that a shipping address can contain. For select fields, returns the title of the choice, not its
 * value.
 */
function getAddressData(user?: UserProfile, definitions: CustomUserField[] = []): AnyRecord {
  const customAnswers = (user?.custom_fields ?? []).filter(Boolean).map(({ key, value }) => {
    const definition = getCustomUserFieldByKey(definitions, key)
    const choice = definition?.type === 'select' && findChoice(choicesOf(definition.metadata), value)
    return [key, choice ? choice.title : value]
  })
  return { ...user?.address, street: streetOf(user?.address), ...Object.fromEntries(customAnswers) }
}

function useAddressData() {
  const user = useSelector(getUser)
  const definitions = useSelector(getCustomUserFields)
  return useMemo(() => getAddressData(user, definitions), [user, definitions])
}

/** Returns whether the profile has all address fields that the client requires for a parcel. */
export function useProfileAddress(required?: unknown) {
  const data = useAddressData()
  const definitions = useSelector(getCustomUserFields)
  // Doesn't use `getProfileSettings`. The app's own forms add the house number, but a client's form may lack it.
  const attributes = useSelector(state => getVrelSettings(state, 'auth')?.attributes)
  const fields = listOf(text)(required)
  return { ...checkAddress(fields, data, { definitions, attributes }), needsNumber: fields?.includes('street_number') ?? false }
}

export interface TypedAddress {
  street: string
  city_code: string
  city: string
}

/**
 * Returns the address that the customer types for this parcel. It starts with the profile's address, but never changes the
 * profile.
 */
export function useTypedAddress({ id, shipping }: Bounty) {
  useFreshProfile(Boolean(shipping))
  const saved = useSelector(getUser)?.address ?? {}
  const { typed, type, forget } = useTyped<TypedAddress>(`parcel ${id}`)
  const address: TypedAddress = { street: streetOf(saved), city_code: saved.city_code ?? '', city: saved.city ?? '', ...typed }
  return { address, type, forget }
}

const inputs = [
  { name: 'street', type: 'street', text: 'placeholderStreet' },
  { name: 'city_code', type: 'postcode', text: 'placeholderPostcode' },
  { name: 'city', type: 'city', text: 'placeholderCity' },
] as const

interface AddressInputsProps {
  address: TypedAddress
  lacksNumber: boolean
  onChange: (typed: Partial<TypedAddress>) => void
  /** True while the reward is being redeemed. The parcel would not go to a corrected address. */
  isLocked: boolean
  style: Look
}

export const AddressInputs = ({ address, lacksNumber, onChange, isLocked, style }: AddressInputsProps) => (
  <View styleName="md-gutter-horizontal">
    <Caption>{t('redeemShippingRewardScreen.addressCaption')}</Caption>
    {inputs.map(({ name, type, text }, index) => (
      <Fragment key={name}>
        {index > 0 && <Divider styleName="line" />}
        <Labelled label={t(`redeemShippingRewardScreen.${text}`)} isFilled={address[name] !== ''} style={{ left: 0 }}>
          <TextField
            field={{
              type,
              label: t(`redeemShippingRewardScreen.${text}`),
              testID: `address.${name}`,
              inputProps: { editable: !isLocked },
            }}
            value={address[name]}
            onChange={typed => onChange({ [name]: typed })}
            style={{ textInputStyle: { ...style.textInputStyle, ...style.textInputStyle?.style } }}
          />
        </Labelled>
      </Fragment>
    ))}
    {lacksNumber && <Caption>{t('streetNumberMissingText')}</Caption>}
  </View>
)

/** Shows the profile's address, and a link to the profile, where the customer can change it. */
export function AddressBox({ isComplete, isLocked, style }: { isComplete: boolean; isLocked: boolean; style: Look }) {
  const data = useAddressData()
  return (
    <>
      <Divider styleName="line" />
      <View style={{ ...style.baseBox, paddingVertical: 15 }}>
        <View style={{ flex: 1 }}>
          <Text style={style.baseBoxTitle}>{t('redeemShippingRewardScreen.addressBoxTitle')}</Text>
          <Text testID="address.profile">
            {t(`redeemShippingRewardScreen.${isComplete ? 'addressData' : 'missingAddressData'}`, data)}
          </Text>
        </View>
        {/* The client's settings choose the form. Only `MaterialEditProfileScreen` returns here after saving. */}
        <TouchableOpacity
          testID="address.change"
          accessibilityRole="link"
          disabled={isLocked}
          onPress={() => navigateToAccountEditScreen({ autoNavigateBack: true })}
        >
          <Text style={style.addressChangeText}>
            {t(`redeemShippingRewardScreen.${isComplete ? 'addressChangeText' : 'addressAddText'}`)}
          </Text>
        </TouchableOpacity>
      </View>
      <Divider styleName="line" />
    </>
  )
}
