import { bindStyle, KeyboardAwareScrollView, Screen, Spinner, Text, View, variable } from '@app/kit'
import { isBusy } from '@app/resources'
import { getAppSettings, getVrelSettings, selectScreenConfig } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useSelector } from 'brivola.redux/app/state'
import { useLayoutEffect } from 'react'
import { useFreshProfile } from 'tarvik.auth/app/profile/useFreshProfile'
import { getCustomUserFields } from 'tarvik.auth/app/state/selectors'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { GenericNavigationBarItem, type GenericNavigationBarItemProps } from 'tarvik.vrelmont/app/navigation/headerItems'
import { ext } from '../names'
import { PasswordForm } from '../password/PasswordForm'
import { passwordTaskOf } from '../password/passwordRules'
import { usePasswordForm } from '../password/usePasswordForm'
import { CustomerFailure } from '../points/CustomerFailure'
import { useCountry } from '../profile/useCountry'
import { AccountCancelComponent } from './AccountCancelComponent'
import { openFromAccount } from './accountActions'
import { getConfiguredRows } from './configuredFields'
import { getCustomFieldRows } from './customFieldRows'
import { useLogoutButton } from './LogoutComponent'
import { DataRows, MaterialRow, PasswordRow, StaffCardRow } from './MaterialRows'
import { PushNotificationItem } from './OfferRow'

export type AccountView = 'account' | 'edit' | 'password'

interface MaterialAccountScreenProps extends Partial<ScreenProps<AccountOptions>> {
  showPasswordView?: boolean
  closeModal?: () => void
  /** Switches to another view in the account's modal. Undefined if the account is shown as a screen. */
  open?: (view: AccountView) => void
}

interface AccountOptions {
  enablePasswordReset?: boolean
  accountDeleteDisabled?: boolean
  showPasswordView?: boolean
  navBarRightComponentProps?: GenericNavigationBarItemProps
}

/**
 * Returns the screen's options. Precedence: the screen's configuration, then the route's parameters, then the client's settings.
 */
function useOptions(props: MaterialAccountScreenProps): AccountOptions {
  const enablePasswordReset = useSelector(getAppSettings)?.enable_password_reset
  const accountDeleteDisabled = useSelector(state => getVrelSettings(state, 'auth')?.app_user_account_delete_disabled)
  const configured = useSelector(state => selectScreenConfig(state, 'materialAccountScreen')?.props)
  const { showPasswordView } = props
  return { showPasswordView, enablePasswordReset, accountDeleteDisabled, ...getRouteParams(props), ...configured }
}

/** The newer of the two account screens: one row for each field of the profile, and buttons to sign out or delete the account. */
export const MaterialAccountScreen = bindStyle(ext('MaterialAccountScreen'))<MaterialAccountScreenProps>(props => {
  const { closeModal, open, navigation, style } = props
  const user = useSelector(getUser)
  const components = useSelector(state => selectScreenConfig(state, 'materialAccountScreen')?.components)
  const { showPasswordView, enablePasswordReset, accountDeleteDisabled = false, navBarRightComponentProps } = useOptions(props)
  const task = passwordTaskOf(user, Boolean(enablePasswordReset))
  const password = usePasswordForm(task, () => open?.('account'))
  const customFields = getCustomFieldRows(useSelector(getCustomUserFields), user)
  const country = useCountry(user?.address?.country)
  const logout = useLogoutButton(closeModal)
  useFreshProfile()

  useLayoutEffect(() => {
    if (!navBarRightComponentProps?.nodeName) return
    navigation?.setOptions({ headerRight: () => <GenericNavigationBarItem {...navBarRightComponentProps} /> })
  }, [navigation, navBarRightComponentProps])

  if (!user) {
    return (
      <Screen testID="screen.materialAccount">
        <CustomerFailure isPart={false} />
      </Screen>
    )
  }
  const data = { user, customFields, country }
  const configuredFields = components?.find(({ name }) => name === 'FieldsComponent')?.props
  const configuredRows = getConfiguredRows(configuredFields?.fields, data)
  // If all rows that the client has configured are empty, shows the default rows. Otherwise the screen would be empty.
  const configured = configuredRows.length ? configuredFields : undefined

  function openCountryChoice() {
    closeModal?.()
    NavigationStacks.openStack(NAV_APP_SCREENS_STACK, {}, 'tarvik.auth.SetupScreen')
  }
  const openForm = open && (() => open('edit'))
  const openPasswordScreen = () => (task === 'set' ? openFromAccount.setPassword() : openFromAccount.changePassword())
  function renderAccount() {
    const accent = variable('featuredColor')
    const offerStyle = {
      container: { paddingHorizontal: 15 },
      buttonText: { color: accent },
      button: { borderColor: accent },
      bottomLine: style.divider,
    }
    return (
      <>
        <DataRows data={data} onPress={openForm} onCountryPress={openCountryChoice} style={style} />
        <PushNotificationItem icon="" showBottomLine style={offerStyle} />
        {task && <PasswordRow task={task} onPress={open ? () => open('password') : openPasswordScreen} style={style} />}
        <StaffCardRow user={data.user} style={style} />
        <VrelButton
          testID={logout.testID}
          styleName="general lg-vrel-button secondary"
          viewStyle={{ marginTop: 40, marginBottom: accountDeleteDisabled ? 60 : 10 }}
          onPress={logout.onPress}
        >
          <Text>{logout.text}</Text>
        </VrelButton>
        <View style={{ marginBottom: 60 }}>
          <AccountCancelComponent accountDeleteDisabled={accountDeleteDisabled} />
        </View>
      </>
    )
  }
  const renderConfigured = () => (
    <View style={configured?.style?.container}>
      {configuredRows.map((row, index) => (
        <MaterialRow key={index} {...row} onPress={openForm} style={style} />
      ))}
    </View>
  )
  const isPasswordShown = !configured && Boolean(showPasswordView && task)
  return (
    <Screen testID="screen.materialAccount">
      {/* The key resets the scroll position when the view changes. */}
      <KeyboardAwareScrollView key={String(isPasswordShown)}>
        {password.wasSubmitted && isBusy(user) && <Spinner styleName="md-gutter-top" />}
        {isPasswordShown ? (
          <PasswordForm form={password} buttonStyleName="general lg-vrel-button" />
        ) : configured ? (
          renderConfigured()
        ) : (
          renderAccount()
        )}
      </KeyboardAwareScrollView>
    </Screen>
  )
})

export default MaterialAccountScreen
