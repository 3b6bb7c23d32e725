import { bindStyle, Screen, ScrollView, type Styled, Text, Title, View } from '@app/kit'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useIsHere, useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { useHiddenHeader } from 'brivola.navigation/app/header/useHiddenHeader'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useStore } from 'brivola.redux/app/state'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { requestOnReturn } from 'tarvik.vrelmont/app/device/timing'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { fetchUserProfile } from '../state/requests'
import { isUserFraudulent } from '../state/selectors'
import { t } from '../texts'
import { useLogout } from './useLogout'
import { leaveLogin } from './userAuthenticatedFlow'

const texts = new Map([
  ['deleted_registered', ['fraudScreen.userPreviouslyDeletedTitle', 'fraudScreen.userPreviouslyDeletedDescription']],
  ['multiple_devices_used', ['fraudScreen.multipleDevicesUsedTitle', 'fraudScreen.multipleDevicesUsedDescription']],
] as const)

const buttonRow = { marginTop: 40, marginBottom: 60 }

/** Opens the app if the client has unlocked the account when the customer returns. Without an answer, the block holds. */
function useUnlocking() {
  const { dispatch, getState } = useStore()
  const isHere = useIsHere()
  useOnReturn(async () => {
    await requestOnReturn(() => dispatch(fetchUserProfile())).catch(() => undefined)
    const user = getUser(getState())
    if (isHere() && user && !isUserFraudulent(user)) leaveLogin()
  })
}

/** Explains why the account is blocked. The customer can only sign out. */
function FraudScreen({
  style,
  navigation,
  route,
}: ScreenProps<{ fraudStatus?: Parameters<typeof texts.get>[0] }> & Styled<'tarvik.auth.FraudScreen'>) {
  const { isLeaving, leave } = useLogout()
  useHiddenHeader(navigation)
  useUnlocking()
  const { fraudStatus } = getRouteParams({ route })
  const [title, description] = texts.get(fraudStatus!) ?? (['fraudScreen.title', 'fraudScreen.description'] as const)
  return (
    <Screen testID="screen.fraud">
      <ScrollView contentContainerStyle={style.container}>
        <View>
          <Title style={style.title}>{t(title)}</Title>
          <Text style={style.description}>{t(description)}</Text>
        </View>
        <VrelButton
          testID="button.logout"
          styleName="general lg-vrel-button"
          buttonStyle={{ width: 'auto' }}
          viewStyle={buttonRow}
          loading={isLeaving}
          onPress={leave}
        >
          <Text style={style.buttonText}>{t('fraudScreen.logoutButtonText')}</Text>
        </VrelButton>
      </ScrollView>
    </Screen>
  )
}

export default loginRequired(bindStyle(ext('FraudScreen'))(FraudScreen))
