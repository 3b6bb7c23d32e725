import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { Icon, type Style, Subtitle, Text, Title, TouchableOpacity, View, variable, withFont } from '@app/kit'
import { getCustomerRelationship, getUserStatus } from 'brivola.application/app/customer/relationship'
import { getUser, isAuthenticated, isDeviceLoginEnabled, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { getShortcut } from 'brivola.application/app/state/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { settingsOfScreen } from 'brivola.navigation/app/navigators/pressShortcut'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { openLogin } from 'tarvik.auth/app/login/openLogin'
import { filterEmptyStatusIcons, noPhoto } from 'tarvik.auth/app/profile/ProfileImage'
import { withChangeProfileImage } from 'tarvik.auth/app/profile/withChangeProfileImage'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../../names'
import { CustomerFailure, isCustomerMissing } from '../../points/CustomerFailure'
import { pointsDependency } from '../../state/performReload'
import { t } from '../../texts'

interface GenericProfileProps extends TreeComponentProps {
  withProfilePicture?: boolean
  statusImagesVisible?: boolean
  /** If true, pressing the picture always opens the account. Otherwise customers without a picture can choose one. */
  setProfilePictureDisabled?: boolean
  /** Pressing the name or the picture opens this screen instead of the account. */
  action?: { screen?: string; props?: object; shortcutId?: string }
  style?: Style
  /** Lets the customer choose a picture. If `uploadNow` is true, the picture is uploaded at once. */
  onPress: (uploadNow: boolean) => void
}

/** Returns the style for a text, with the client's font if one is set. */
const inOwnFont = (style?: Style | null): Style => (style?.fontFamily ? withFont(style) : (style ?? {}))

function createStyles(clientStyle: Style = {}) {
  const image = { width: 80, height: 80, borderRadius: 40, ...clientStyle.image }
  const statusIcon = { width: 30, height: 30, ...clientStyle.statusIcon }
  const wrapper = { position: 'absolute', bottom: 0, flexDirection: 'row', alignItems: 'center', backgroundColor: 'transparent' }
  return {
    container: clientStyle.container,
    row: { flexDirection: 'row', alignItems: 'center', ...clientStyle.row },
    image,
    textWrapper: { flex: 1, ...clientStyle.textWrapper },
    name: inOwnFont(clientStyle.name),
    message: inOwnFont(clientStyle.message),
    points: inOwnFont(clientStyle.pointsText),
    statusIcon,
    statuses: { ...wrapper, left: image.width - statusIcon.width, ...clientStyle.statusImagesWrapper },
    description: inOwnFont(clientStyle.deviceLoginDescriptionText),
    register: inOwnFont({ color: variable('featuredColor'), ...clientStyle.deviceLoginCompleteProfileText }),
  }
}

type Styles = ReturnType<typeof createStyles>

function useOpenAccount({ screen, props, shortcutId }: NonNullable<GenericProfileProps['action']> = {}) {
  const shortcut = useSelector(state => (shortcutId ? getShortcut(state, shortcutId) : undefined))
  return () => {
    const ofShortcut = shortcut && screen && { shortcut, screenSettings: settingsOfScreen(shortcut, screen) }
    if (screen) NavigationStacks.openAnother(NAV_APP_SCREENS_STACK, markAsFromSettings({ ...props, ...ofShortcut }), screen)
    else if (!isDeviceLoginEnabled()) navigateTo(ext('AccountScreen'))
    else NavigationStacks.openAnother(NAV_APP_SCREENS_STACK, { configurationKey: 'account_screen' }, ext('GenericScreen'))
  }
}

function Profile(props: GenericProfileProps) {
  const { withProfilePicture = false, componentMounted, tryAgain, action, testID = 'genericProfileComponent' } = props
  const dispatch = useDispatch()
  const [styles] = useState(() => createStyles(props.style))
  const user = useSelector(getUser)
  const { points } = useSelector(getCustomerRelationship)
  const isMissing = useSelector(isCustomerMissing)
  const isSignedIn = useSelector(isAuthenticated)
  const openAccount = useOpenAccount(action)
  useTreeDependencies(componentMounted, pointsDependency(dispatch))

  const isForDevice = isDeviceUser(user)
  const texts = isForDevice ? 'genericProfileComponent.deviceLogin' : 'genericProfileComponent'
  const names = { first_name: user?.first_name ?? '', last_name: user?.last_name ?? '' }
  return (
    <View testID={testID || undefined} style={styles.container}>
      <View style={styles.row}>
        {withProfilePicture && <Picture {...props} styles={styles} openAccount={openAccount} />}
        <View style={{ marginLeft: withProfilePicture ? 15 : 0, ...styles.textWrapper }}>
          {isMissing ? (
            <CustomerFailure tryAgain={tryAgain} />
          ) : (
            <>
              <TouchableOpacity
                testID="genericProfile.name"
                accessibilityRole="button"
                hitSlop={{ top: 22 }}
                onPress={openAccount}
              >
                <Title style={styles.name}>{t(`${texts}.name`, names)}</Title>
              </TouchableOpacity>
              {isSignedIn ? (
                <TouchableOpacity
                  testID="genericProfile.points"
                  accessibilityRole="button"
                  // Screen readers say when the till has added points.
                  aria-live="polite"
                  hitSlop={{ bottom: 20 }}
                  onPress={() => navigateTo(ext('ActivityFeedScreen'))}
                >
                  <Subtitle style={styles.message}>
                    {t(`${texts}.message`)}
                    <Text style={styles.points}>
                      {t(`${texts}.points`, { count: points, amount: formatNumberWithLocale(points ?? 0) })}
                    </Text>
                  </Subtitle>
                </TouchableOpacity>
              ) : (
                // "0 points" would alarm customers whose session has ended. The account asks them to sign in.
                <SignInLink styles={styles} onPress={openAccount} />
              )}
            </>
          )}
          {isForDevice && <Invitation styles={styles} />}
        </View>
      </View>
    </View>
  )
}

type PictureProps = GenericProfileProps & { styles: Styles; openAccount: () => void }

function Picture({ statusImagesVisible, setProfilePictureDisabled, onPress, styles, openAccount }: PictureProps) {
  const uri = useSelector(getUser)?.photos?.[0]?.photo_url
  const statuses = filterEmptyStatusIcons(useSelector(getUserStatus))
  const leadsToAccount = Boolean(uri || setProfilePictureDisabled)
  const label = leadsToAccount ? 'openProfileButtonLabel' : 'setProfilePictureButtonLabel'
  return (
    <TouchableOpacity
      testID="genericProfile.picture"
      accessibilityRole="button"
      accessibilityLabel={t(`genericProfileComponent.accessibility.${label}`)}
      onPress={() => (leadsToAccount ? openAccount() : onPress(true))}
    >
      <FastImage accessible={false} source={uri ? { uri } : noPhoto} defaultSource={noPhoto} style={styles.image} />
      {!leadsToAccount && (
        <View style={{ position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' }}>
          <Icon name="take-a-photo" style={{ width: 32, height: 32, color: '#666666' }} />
        </View>
      )}
      {statusImagesVisible && statuses.length > 0 && (
        <View style={styles.statuses}>
          {statuses.map(({ icon, name }, index) => (
            <FastImage key={index} accessibilityLabel={name} source={{ uri: icon }} style={styles.statusIcon} />
          ))}
        </View>
      )}
    </TouchableOpacity>
  )
}

/** Asks customers without an account to register. Otherwise they would lose their points if they lost the device. */
const Invitation = ({ styles }: { styles: Styles }) => (
  <>
    <Text style={styles.description}>{t('genericProfileComponent.deviceLogin.description')}</Text>
    <SignInLink styles={styles} onPress={openLogin} />
  </>
)

const SignInLink = ({ styles, onPress }: { styles: Styles; onPress: () => void }) => (
  <TouchableOpacity testID="genericProfile.register" accessibilityRole="button" hitSlop={{ bottom: 20 }} onPress={onPress}>
    <Text style={styles.register}>{t('genericProfileComponent.deviceLogin.completeProfileText')}</Text>
  </TouchableOpacity>
)

/** Greets the customer and shows their points. */
export const GenericProfileComponent = withChangeProfileImage(Profile)
