import { bindStyle, EmptyStateView, KeyboardAwareScrollView, Screen, Spinner, Title } from '@app/kit'
import { isBusy } from '@app/resources'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSaveItem } from '../account/useSaveItem'
import { ext } from '../names'
import { CustomerFailure } from '../points/CustomerFailure'
import { t } from '../texts'
import { PasswordForm } from './PasswordForm'
import { usePasswordForm } from './usePasswordForm'

/** Changes the customer's password. Customers who sign in with another service, such as Google, can set a first password here. */
export const PasswordChangeScreen = bindStyle(ext('PasswordChangeScreen'))<ScreenProps<{ screenView?: string }>>(props => {
  const { screenView = 'password-change' } = getRouteParams(props)
  const form = usePasswordForm(screenView === 'password-set' ? 'set' : 'change', goBack)
  const hasNothingToChange = form.task === 'change' && !form.user?.has_password
  useSaveItem(props.navigation, !form.isBusy && !hasNothingToChange, form.save)

  const title = t('passwordChange.screenTitle')
  return (
    <Screen testID="screen.passwordChange">
      {form.wasSubmitted && isBusy(form.user) ? (
        <Spinner styleName="xl-gutter-top" />
      ) : !form.user ? (
        <CustomerFailure isPart={false} />
      ) : hasNothingToChange ? (
        <EmptyStateView icon="lock" message={t('passwordChange.noPasswordMessage')} />
      ) : (
        <KeyboardAwareScrollView>
          {title !== '' && <Title style={props.style.title}>{title}</Title>}
          <PasswordForm form={form} title={t('passwordChange.setPasswordTitle')} />
        </KeyboardAwareScrollView>
      )}
    </Screen>
  )
})

export default PasswordChangeScreen
