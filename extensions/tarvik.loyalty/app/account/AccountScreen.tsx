import { bindStyle, Divider, Icon, Screen, ScrollView, type StyleOf, Text, TouchableOpacity, View } from '@app/kit'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { closeModal, openInModal } from 'brivola.navigation/app/routing/stacks'
import { useSelector } from 'brivola.redux/app/state'
import { useLayoutEffect } from 'react'
import { withShowLicenseLink } from 'tarvik.auth/app/login/withShowLicenseLink'
import { useFreshProfile } from 'tarvik.auth/app/profile/useFreshProfile'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { IconNode } from 'tarvik.vrelmont/app/navigation/headerNodes'
import { ext } from '../names'
import { CustomerFailure } from '../points/CustomerFailure'
import { t } from '../texts'
import { AccountCancelComponent } from './AccountCancelComponent'
import { isProfileEditable } from './accountRules'
import { ClassicProfile, CompactProfile, CustomFieldLines } from './ClassicProfile'
import { useLogoutButton } from './LogoutComponent'
import { NewsletterItem } from './NewsletterItem'
import { PushNotificationItem } from './OfferRow'
import { type AccountRow, useAccountRows } from './useAccountRows'

type Look = StyleOf<'tarvik.loyalty.AccountScreen'>

interface AccountParams {
  /** "yes" shows a card with the most important fields, "no" the photo and all fields. Any other text shows neither. */
  newAccountLayout?: string
  newEditProfileLayout?: string
  activityFeedLocation?: string
  friendInvitesEnabled?: boolean
}

function openEditor(newEditProfileLayout: string) {
  const open = newEditProfileLayout === 'yes' ? navigateTo : openInModal
  open(ext('EditProfileScreen'), { newEditProfileLayout, onClose: closeModal })
}

const LegalLinks = withShowLicenseLink<object>(({ showLicenseLink, showAccessibilityStatementLink }) => (
  <>
    {showLicenseLink()}
    {showAccessibilityStatementLink()}
  </>
))

const ActionRow = ({ row: { text, icon, iconName, open }, style }: { row: AccountRow; style: Look }) => (
  <TouchableOpacity
    testID={`account.${text}`}
    accessibilityRole="button"
    accessibilityLabel={t(text)}
    styleName="horizontal v-center md-gutter"
    onPress={open}
  >
    <VrelIcon
      iconName={iconName}
      defaultIcon={icon}
      height={style.disclosureItemIcon?.height}
      {...style.disclosureItemIconStyle}
    />
    <Text style={{ flex: 1 }}>{t(text)}</Text>
    <Icon name="right-arrow" style={{ ...style.disclosureIconStyle, color: style.disclosureIconColor }} />
  </TouchableOpacity>
)

/** The classic account screen: the customer's data, and below them a list of links to other screens. */
export const AccountScreen = bindStyle(ext('AccountScreen'))<ScreenProps<AccountParams>>(props => {
  const { navigation, style } = props
  const params = getRouteParams(props)
  const { newAccountLayout: layout = 'no', newEditProfileLayout = 'no' } = params
  const user = useSelector(getUser)
  const auth = useSelector(state => getVrelSettings(state, 'auth')) ?? {}
  const app = useSelector(getAppSettings) ?? {}
  const rows = useAccountRows(params)
  const logout = useLogoutButton()
  const isEditable = isProfileEditable(user ?? {}, auth, app)
  const edit = () => openEditor(newEditProfileLayout)
  useFreshProfile()

  useLayoutEffect(() => {
    if (layout !== 'no' || !isEditable) return
    const draw = () => (
      <IconNode
        iconName="edit_profile"
        iconRestProps={{ defaultIcon: 'edit' }}
        accessibilityLabel={t('accessibilityLabels.headerEditButtonLabel')}
        onPress={() => openEditor(newEditProfileLayout)}
      />
    )
    navigation.setOptions({ headerRight: draw })
  }, [navigation, layout, isEditable, newEditProfileLayout])

  const line = () => <Divider styleName="line" style={layout === 'no' ? undefined : { marginLeft: 15 }} />
  const offerStyle = { labelIcon: style.disclosureItemIconStyle?.iconStyle, ...offerLook(style) }
  if (!user) {
    return (
      <Screen testID="screen.account">
        <CustomerFailure isPart={false} />
      </Screen>
    )
  }
  return (
    <Screen testID="screen.account">
      <ScrollView>
        {layout === 'no' && <ClassicProfile user={user} />}
        {layout === 'yes' && <CompactProfile user={user} isEditable={isEditable} onPress={edit} style={style} />}
        <CustomFieldLines style={style} />
        <PushNotificationItem showBottomLine style={offerStyle} />
        <NewsletterItem style={offerStyle} renderDivider={line} />
        {rows.map((row, index) => (
          <View key={row.text}>
            <ActionRow row={row} style={style} />
            {index < rows.length - 1 && line()}
          </View>
        ))}
        <Divider styleName="line" />
        <TouchableOpacity testID={logout.testID} accessibilityRole="button" styleName="md-gutter" onPress={logout.onPress}>
          <Text styleName="h-center">{logout.text}</Text>
        </TouchableOpacity>
        <Divider styleName="line" />
        <View styleName="md-gutter-top">
          <AccountCancelComponent accountDeleteDisabled={auth.app_user_account_delete_disabled} />
        </View>
        <LegalLinks />
      </ScrollView>
    </Screen>
  )
})

const offerLook = ({ pushNotification }: Look) => ({
  container: { paddingHorizontal: 15 },
  button: pushNotification?.button,
  buttonText: pushNotification?.text,
})

export default AccountScreen
