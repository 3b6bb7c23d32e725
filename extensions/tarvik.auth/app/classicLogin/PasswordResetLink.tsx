import { Text, TouchableOpacity } from '@app/kit'
import { getAppSettings } from '@app/settings/selectors'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { asSecret } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { ext } from '../names'
import { t } from '../texts'

/** Hidden if the client has no page for resetting passwords. */
export function PasswordResetLink({ username }: { username?: string }) {
  const isOffered = useSelector(state => Boolean(getAppSettings(state)?.password_reset_url))
  if (!isOffered) return null
  return (
    <TouchableOpacity
      testID="button.forgotPassword"
      accessibilityRole="link"
      onPress={() => navigateTo(ext('PasswordResetScreen'), { username: asSecret(username) })}
    >
      <Text styleName="h-center md-gutter">{t('emailLoginScreen.forgotPasswordText')}</Text>
    </TouchableOpacity>
  )
}
