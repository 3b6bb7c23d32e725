import { Divider, type StyleOf, Text, TouchableOpacity, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { CURRENT_COUNTRY_KEY } from 'brivola.application/app/customer/currentCountry'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { I18n } from 'brivola.i18n/app/I18n'
import { useSelector } from 'brivola.redux/app/state'
import { shownDate } from 'tarvik.auth/app/fields/dates'
import { getFormattedAddress, streetOf } from 'tarvik.vrelmont/app/texts/formats'
import type { PasswordTask } from '../password/passwordRules'
import { t } from '../texts'
import { genderText } from './accountRules'
import { type AccountData, getTranslatedLabelForField } from './configuredFields'
import { isHiddenInCountry } from './customFieldRows'

type Look = StyleOf<'tarvik.loyalty.MaterialAccountScreen'>

interface ItemProps {
  label: string
  value: string
  testID?: string
  onPress?: () => void
  style: Look
}

export const MaterialRow = ({ label, value, testID, onPress, style }: ItemProps) => (
  <>
    <View testID={testID} style={style.itemContainer}>
      <Text style={style.itemLabel}>{label}</Text>
      <Text accessibilityRole={onPress && 'button'} style={style.itemValue} onPress={onPress}>
        {value}
      </Text>
    </View>
    <Divider styleName="line" style={style.divider} />
  </>
)

const noSettings: AuthSettings = {}

/** The fields in the order in which they are shown. `ruledBy` names the client's settings that can hide a field. */
const shownFields = [
  { name: 'first_name', ruledBy: ['name'] },
  { name: 'last_name', ruledBy: ['name'] },
  { name: 'email', ruledBy: ['email'] },
  { name: 'phone_number', ruledBy: ['phone'] },
  { name: 'birthday', ruledBy: ['birthday'] },
  { name: 'gender', ruledBy: ['gender'] },
  { name: 'customer_id', ruledBy: ['customer_id'] },
  { name: 'address', ruledBy: ['street', 'city_code', 'city'] },
  { name: 'country', ruledBy: ['country'] },
]

function shownValue(name: string, { user, country }: AccountData, auth: AuthSettings): string {
  if (name === 'address') return getFormattedAddress({ ...user.address, street: streetOf(user.address) })
  if (name === 'country') return country?.name ?? ''
  if (name === 'gender') return genderText(user.gender, 'materialAccountScreen', auth)
  return name === 'birthday' ? shownDate(user.birthday) : String(user[name] ?? '')
}

interface DataRowsProps {
  data: AccountData
  onPress?: () => void
  onCountryPress: () => void
  style: Look
}

export function DataRows({ data, onPress, onCountryPress, style }: DataRowsProps) {
  const auth = useSelector(state => getVrelSettings(state, 'auth')) ?? noSettings
  const profile = shownFields
    .filter(({ ruledBy }) => ruledBy.some(name => auth.attributes?.[name]?.show_in_app !== false))
    .map(({ name }) => ({ key: name, name: getTranslatedLabelForField(name), value: shownValue(name, data, auth), onPress }))
    .filter(({ value }) => value !== '')
  const customRows = data.customFields
    .filter(({ key }) => !isHiddenInCountry(key))
    .map(({ key, name, value }) => ({
      key: `custom.${key}`,
      name,
      value,
      onPress: key === CURRENT_COUNTRY_KEY ? onCountryPress : onPress,
    }))
  return [...profile, ...customRows].map(({ key, name, ...row }) => (
    <MaterialRow key={key} testID={`account.${key}`} label={name} {...row} style={style} />
  ))
}

interface PasswordRowProps {
  task: PasswordTask
  onPress: () => void
  style: Look
}

export const PasswordRow = ({ task, onPress, style }: PasswordRowProps) => (
  <>
    <TouchableOpacity
      testID="account.password"
      accessibilityRole="button"
      accessibilityLabel={t('materialAccountScreen.passwordLabel')}
      style={style.itemContainer}
      onPress={onPress}
    >
      <Text style={style.itemLabel}>{t('materialAccountScreen.passwordLabel')}</Text>
      <Text style={style.itemValue}>
        {task === 'change' && '******** '}
        <Text style={{ color: variable('featuredColor') }}>
          {task === 'set' ? t('materialAccountScreen.setPasswordLabel') : `(${t('materialAccountScreen.labelChangeText')})`}
        </Text>
      </Text>
    </TouchableOpacity>
    <Divider styleName="line" style={style.divider} />
  </>
)

/** Shows the number of an employee's staff card. Only one client has this feature, in an extension of its own. */
export function StaffCardRow({ user, style }: { user: UserProfile; style: Look }) {
  const id = readCustomField(user, 'staff_id')
  if (!id && !readCustomField(user, 'connect_employee_card_permission')) return null
  const text = `tarvik.vostrel.customerCard.${id ? 'withStuffId' : 'confirmationOnly'}`
  return <MaterialRow label={I18n.t(text, { defaultValue: '' })} value={id ? String(id) : ''} style={style} />
}
