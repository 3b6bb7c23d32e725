import { afterInteractions } from '@app/device/after-interactions'
import { showAlert } from '@app/device/alert'
import { useOnce } from '@app/framework'
import { bindStyle, readableOn, Screen, ScrollView, Text, Title, View, variable } from '@app/kit'
import { hasOnlyFailed, isBusy, isInitialized, isValid } from '@app/resources'
import { selectClientName } from '@app/settings/selectors'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import type { HeaderOptions } from 'brivola.navigation/app/header/headerStyles'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import { useStatusBarOn } from 'brivola.navigation/app/header/useStatusBarOn'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useLayoutEffect } from 'react'
import { fetchCustomerRelationship } from 'tarvik.auth/app/state/requests'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { ext } from '../names'
import { t } from '../texts'
import { InviteQrCode, RawCode } from './inviteCode'
import { getInviteSettings, shareFriendInviteCode } from './shareInvitation'

const alertNoCode = () => showAlert(t('friendInviteScreen.errorTitle'), t('friendInviteScreen.noInviteCode'))

/** Returns the customer's invite code. It is part of the same record as their points, which is usually loaded already. */
function useInviteCode() {
  const dispatch = useDispatch()
  const relationship = useSelector(getCustomerRelationship)
  const isKnown = isValid(relationship)
  async function load() {
    const { payload } = await dispatch(fetchCustomerRelationship())
    if (!payload?.invite_code) alertNoCode()
  }
  useOnce(() => {
    if (!isKnown) afterInteractions(() => load().catch(() => undefined))
  })
  const inviteCode = relationship.invite_code ?? ''
  const isLoading = !inviteCode && (isBusy(relationship) || !isInitialized(relationship))
  return { inviteCode, isLoading, hasFailed: hasOnlyFailed(relationship), tryAgain: load }
}

/** Shows the customer's invite code, with buttons to send it to friends. */
export const FriendInviteScreen = bindStyle(ext('FriendInviteScreen'))<ScreenProps>(props => {
  useScreenTitle(t('friendInviteButtonText'))
  const { navigation, style } = props
  const { enableTitleNavBar = false, showTitle = true } = getRouteParams(props).shortcut?.settings ?? {}
  const { inviteCode, isLoading, hasFailed, tryAgain } = useInviteCode()
  const clientName = useSelector(selectClientName)
  const settings = useSelector(getInviteSettings) ?? {}
  const { invite_url: inviteUrl, app_invite_image_url: picture, inviter_accept_points: earned = 0 } = settings

  const title = t('friendInviteScreen.navBarTitle')
  useLayoutEffect(() => {
    if (!enableTitleNavBar) return
    // The header has the colour of the page, so its title and back button must be readable on that.
    const backgroundColor = variable('backgroundColor')
    const readable = (color: string) => readableOn(backgroundColor, color, variable('text.color'))
    const header: HeaderOptions = {
      title,
      headerTitleAlign: 'center',
      headerBackground: () => <View style={{ flex: 1, backgroundColor }} />,
      headerTitleStyle: { ...style.navBarTitle, color: readable(style.navBarTitle?.color) },
      headerTintColor: { color: readable(variable('brivola.navigation.navBarIconsColor')) },
    }
    navigation.setOptions(header)
  }, [navigation, enableTitleNavBar, style, title])
  useStatusBarOn(variable('backgroundColor'), enableTitleNavBar)

  if (isLoading || hasFailed) {
    return (
      <Screen testID="screen.friendInvite">
        <LoadFailure isLoading={isLoading} onRetry={tryAgain} />
      </Screen>
    )
  }
  return (
    <Screen testID="screen.friendInvite">
      <ScrollView contentContainerStyle={{ ...style.container, alignItems: 'center', paddingBottom: 30 }}>
        {picture ? (
          <FastImage accessible={false} source={{ uri: picture }} style={style.image} />
        ) : (
          <InviteQrCode inviteUrl={inviteUrl} inviteCode={inviteCode} style={underHeader} />
        )}
        <View style={style.textWrapper}>
          {showTitle && earned > 0 && (
            <Title styleName="bold-font" style={style.title}>
              {t('friendInviteScreen.title')}
            </Title>
          )}
          <Text style={style.text}>{t('friendInviteScreen.text', { count: earned, inviterAcceptPoints: earned })}</Text>
        </View>
        {inviteCode !== '' && !settings.hide_raw_code_component && (
          <RawCode inviteCode={inviteCode} style={{ container: { ...style.rawCodeWrapper, ...overWidth } }} />
        )}
        <VrelButton
          testID="button.shareInviteCode"
          disabled={!inviteCode}
          onPress={() =>
            shareFriendInviteCode({ inviteUrl, inviteCode, inviteeAcceptPoints: settings.invitee_accept_points ?? 0, clientName })
          }
        >
          {t('friendInviteScreen.buttonText')}
        </VrelButton>
      </ScrollView>
    </Screen>
  )
})

const overWidth = { flex: 0, alignSelf: 'stretch' }
const underHeader = { imageWrapper: { marginTop: 50 } }

export default FriendInviteScreen
