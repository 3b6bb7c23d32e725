import { bindStyle, Screen, ScrollView, type Styled, Text, Title, View } from '@app/kit'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { t } from '../texts'
import { useHiddenHeader, useLogout } from './leaving'

const texts = new Map([
  ['deleted_registered', ['fraudScreen.userPreviouslyDeletedTitle', 'fraudScreen.userPreviouslyDeletedDescription']],
  ['multiple_devices_used', ['fraudScreen.multipleDevicesUsedTitle', 'fraudScreen.multipleDevicesUsedDescription']],
] as const)

const buttonRow = { marginTop: 40, marginBottom: 60 }

/** Explains why the account is blocked. The customer can only sign out. */
function FraudScreen({
  style,
  navigation,
  route,
}: ScreenProps<{ fraudStatus?: Parameters<typeof texts.get>[0] }> & Styled<'tarvik.auth.FraudScreen'>) {
  const { isLeaving, leave } = useLogout()
  useHiddenHeader(navigation)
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
