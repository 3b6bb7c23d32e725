import { encoded, openUrl } from '@app/device/links'
import { platform } from '@app/device/platform'
import { useBusy } from '@app/framework'
import { bindStyle, Screen, ScrollView, Text, Title, View } from '@app/kit'
import { type State, useOnReturn } from '@app/resources'
import { getPropsFromSettings, getVrelSettings } from '@app/settings/selectors'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { restartApp } from 'brivola.application/app/restart/restartApp'
import { useHiddenHeader } from 'brivola.navigation/app/header/useHiddenHeader'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector, useStore } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { delay, requestOnReturn } from 'tarvik.vrelmont/app/device/timing'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { authService } from '../login/authService'
import { ext } from '../names'
import { updateHiddenShortcuts } from '../protectedScreens/hiddenShortcuts'
import { fetchExtensionSettings } from '../state/requests'
import { t } from '../texts'
import {
  handleModalScreens,
  shouldShowAppOutOfDateScreen,
  shouldShowMaintenanceScreen,
  shouldShowMigrationScreen,
} from './modalScreens'

interface NoticeProps {
  testID: string
  title: string
  children: ReactNode
  buttonText?: string
  onPress?: () => void
  loading?: boolean
}

/** A notice that fills the screen and can't be closed. */
const Notice = bindStyle(ext('NoticeScreen'))<NoticeProps>(props => {
  const { testID, title, children, buttonText, onPress, loading, style } = props
  return (
    <Screen testID={testID}>
      <ScrollView contentContainerStyle={style.container}>
        <View style={style.contentBox}>
          <Title style={style.title}>{title}</Title>
          {children}
        </View>
        {onPress && (
          <VrelButton fullWidth testID="notice.button" viewStyle={style.buttonParentStyle} loading={loading} onPress={onPress}>
            <Text>{buttonText}</Text>
          </VrelButton>
        )}
      </ScrollView>
    </Screen>
  )
})

const centred = { textAlign: 'center' }

/** Closes the notice if the client no longer needs it when the customer returns. Phones often keep an app open for days. */
function useCloseOnReturn(navigation: ScreenProps['navigation'], isDue: (state: State) => boolean) {
  const { dispatch, getState } = useStore()
  useOnReturn(async () => {
    await requestOnReturn(() => dispatch(fetchExtensionSettings())).catch(() => undefined)
    if (isDue(getState()) || !navigation.isFocused()) return
    dispatch(updateHiddenShortcuts())
    handleModalScreens(true)
  })
}

export function AppOutOfDateScreen({ navigation }: ScreenProps) {
  useHiddenHeader(navigation)
  useCloseOnReturn(navigation, shouldShowAppOutOfDateScreen)
  const application = useSelector(state => getVrelSettings(state, 'application'))
  const storeUrl = platform.os === 'android' ? application?.playstore_url : application?.appstore_url
  const openStore = storeUrl ? () => openUrl(storeUrl, true) : undefined
  return (
    <Notice
      testID="screen.appOutOfDate"
      title={t('appOutOfDateScreen.title')}
      buttonText={t('appOutOfDateScreen.linkButtonText')}
      // In browsers, the current version only has to be loaded.
      onPress={platform.browser ? restartApp : openStore}
    >
      <Text style={centred}>{t('appOutOfDateScreen.description')}</Text>
    </Notice>
  )
}

export function MaintenanceModeScreen({ navigation }: ScreenProps) {
  useHiddenHeader(navigation)
  useCloseOnReturn(navigation, shouldShowMaintenanceScreen)
  const texts = useSelector(state => getPropsFromSettings(state, 'maintenanceModeScreen')?.translations)
  return (
    <Notice testID="screen.maintenance" title={texts?.title || t('maintenanceModeScreen.title')}>
      <Text style={centred}>{texts?.description || t('maintenanceModeScreen.description')}</Text>
    </Notice>
  )
}

/**
 * Time that a phone needs to open the client's new app. Until then, the button is busy, because a second press would open the new
 * app again.
 */
const OPENING_S = 1

/** Shown if the client has moved to another app. For signed-in customers, the link also signs them in there. */
export function MigrationScreen({ navigation }: ScreenProps) {
  useHiddenHeader(navigation)
  useCloseOnReturn(navigation, shouldShowMigrationScreen)
  const config = useSelector(state => getVrelSettings(state, 'application')?.migration_screen_config)
  const isSignedIn = useSelector(isAuthenticated)
  const defaultLink = config?.default_link?.[platform.os] ?? ''
  const { isBusy, run } = useBusy()
  const openNewApp = () =>
    run(async () => {
      const loginLink = isSignedIn && (await authService.getMagicLinkForNewApp())
      await openUrl(loginLink || encoded(defaultLink), true)
      await delay(OPENING_S)
    })
  return (
    <Notice
      testID="screen.migration"
      title={config?.translations?.title || t('migrationScreen.title')}
      buttonText={config?.translations?.buttonText || t('migrationScreen.buttonText')}
      loading={isBusy}
      onPress={openNewApp}
    >
      <VrelHtml
        html={config?.translations?.description || t('migrationScreen.description')}
        styleName=""
        customTagStyles={{ p: centred }}
      />
    </Notice>
  )
}
