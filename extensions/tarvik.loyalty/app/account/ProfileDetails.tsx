import { Button, Divider, Icon, Text, View, variable } from '@app/kit'
import { entry } from '@app/resources'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect } from 'react'
import { getCustomUserFieldByKey } from 'tarvik.auth/app/fields/customUserFields'
import { shownDate } from 'tarvik.auth/app/fields/dates'
import { readField } from 'tarvik.auth/app/fields/profileFields'
import { isLoginFlowEnabled } from 'tarvik.auth/app/login/loginScreens'
import { TextComponent, type TextComponentProps } from 'tarvik.auth/app/login/TextComponent'
import { useIsDeviceUser } from 'tarvik.auth/app/profile/deviceUser'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { getCustomUserFields, getUser, getVrelSettings } from 'tarvik.auth/app/state/selectors'
import type { CustomUserField, UserProfile } from 'tarvik.auth/app/state/types'
import { t as authText } from 'tarvik.auth/app/texts'
import { navigateToAccountEditScreen } from 'tarvik.vrelmont/app/links/openScreen'
import type { TreeComponentProps } from '../configuredScreens/screenConfiguration'
import { useCountry } from '../profile/useCountry'
import { genderText } from './accountRules'
import { agreementText, choicesOf } from './customFieldRows'

const labels = {
  email: 'email',
  first_name: 'firstName',
  last_name: 'lastName',
  gender: 'gender',
  phone: 'phone',
  birthday: 'birthday',
  customer_id: 'customerId',
  street: 'street',
  street_number: 'streetNumber',
  city_code: 'cityCode',
  city: 'city',
  country: 'country',
  state: 'state',
} as const
type ShownField = keyof typeof labels

const usualOrder = Object.keys(labels).filter(name => !name.endsWith('_name'))

interface ProfileDetailsProps extends Pick<TreeComponentProps, 'componentMounted'> {
  containerStyle?: object
  rowStyle?: object
  labelStyle?: object
  valueStyle?: object
  editButtonWrapperStyle?: object
  editButtonIconStyle?: object
  editButtonTextStyle?: object
  userFieldsOrder?: string[]
  titleProps?: TextComponentProps
  showTitle?: boolean
  showEditProfileButton?: boolean
}

interface Row {
  key: string
  label: string
  value: string
}

function valueOfField(user: UserProfile, name: ShownField, countryName: string): string {
  const value = readField(user, name)
  if (name === 'country') return countryName
  if (name === 'birthday') return shownDate(value) || String(value ?? '')
  return name === 'gender' ? genderText(value, 'materialAccountScreen') : String(value ?? '')
}

/** Nothing for a value that is not there; an empty text is one. */
function valueOfCustomField({ type, metadata }: CustomUserField, value: any): string | undefined {
  if (type === 'bool') return agreementText(value === true)
  if (type === 'select') return choicesOf(metadata).find(choice => choice.value === value)?.title
  const shown = type === 'location' ? value?.name : type === 'date' ? shownDate(value) || value : value
  return shown === null || shown === undefined || typeof shown === 'object' ? undefined : String(shown)
}

function useRows(order: string[]): Row[] {
  const user = useSelector(getUser)
  const attributes = useSelector(state => getVrelSettings(state, 'auth')?.attributes)
  const definitions = useSelector(getCustomUserFields) ?? []
  const countryName = useCountry(user?.address?.country)?.name ?? ''
  if (!user) return []
  const standard = order
    .filter((name): name is ShownField => Object.hasOwn(labels, name) && entry(attributes, name)?.show_in_app === true)
    .map(name => ({
      key: name,
      label: authText(`loginFlow.labels.${labels[name]}`),
      value: valueOfField(user, name, countryName),
    }))
    .filter(({ value }) => value !== '')
  const entries = Array.isArray(user.custom_fields) ? user.custom_fields.filter(Boolean) : []
  const own = entries.flatMap(({ key, value }) => {
    const definition = getCustomUserFieldByKey(definitions, key)
    const text = definition?.show_in_app === true ? valueOfCustomField(definition, value) : undefined
    return text === undefined ? [] : [{ key: `custom.${key}`, label: definition!.name, value: text }]
  })
  return [...standard, ...own]
}

function openEditor() {
  if (!isLoginFlowEnabled()) return navigateToAccountEditScreen()
  const [screen, configurationKey] = ['tarvik.auth.GenericAuthScreen', 'account_edit_screen']
  openInModal(screen, { configurationKey, key: `${screen}-${configurationKey}`, isEditMode: true, isScrollable: false })
}

/** What the client knows of the customer, with the way to change it. */
export function ProfileDetails(props: ProfileDetailsProps) {
  const { showTitle = true, showEditProfileButton = true, titleProps, componentMounted } = props
  const dispatch = useDispatch()
  const { isDeviceUser } = useIsDeviceUser()
  const rows = useRows(Array.isArray(props.userFieldsOrder) ? props.userFieldsOrder : usualOrder)
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once
  useEffect(() => {
    componentMounted?.(true, [{ name: 'fetchUserProfile', func: () => dispatch(fetchUserProfile()) }])
  }, [])
  if (!rows.length) return null

  const color = variable('featuredColor')
  const titleStyle = { fontWeight: 'bold', fontSize: variable('text.fontSize') * 1.1 }
  return (
    <View testID="profileDetails" style={props.containerStyle}>
      {(showTitle || showEditProfileButton) && (
        <View styleName="horizontal v-center space-between">
          {showTitle ? (
            <TextComponent
              type="TEXT"
              testID="profileDetails.title"
              accessibilityRole="header"
              text={authText('profileDetails.title')}
              {...titleProps}
              style={{ ...titleProps?.style, text: { ...titleStyle, ...titleProps?.style?.text } }}
            />
          ) : (
            <View />
          )}
          {showEditProfileButton && !isDeviceUser && (
            <Button
              styleName="clear tight"
              testID="button.editProfile"
              style={props.editButtonWrapperStyle}
              hitSlop={10}
              onPress={openEditor}
            >
              <Icon name="edit" style={{ color, ...props.editButtonIconStyle }} />
              <Text style={{ color, ...props.editButtonTextStyle }}>{authText('profileDetails.editButtonText')}</Text>
            </Button>
          )}
        </View>
      )}
      {rows.map(({ key, label, value }, index) => (
        <View key={key}>
          <View
            accessible
            testID={`profileDetails.${key}`}
            styleName="horizontal space-between md-gutter-vertical"
            style={{ flexWrap: 'wrap', columnGap: 15, ...props.rowStyle }}
          >
            <Text style={{ opacity: 0.8, ...props.labelStyle }}>{label}</Text>
            <Text style={{ flexShrink: 1, minWidth: 0, ...props.valueStyle }}>{value}</Text>
          </View>
          {index < rows.length - 1 && <Divider styleName="line" />}
        </View>
      ))}
    </View>
  )
}
