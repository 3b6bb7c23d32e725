import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { Button, Divider, Icon, Text, View, variable } from '@app/kit'
import { isValid } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { isLoginFlowEnabled } from 'tarvik.auth/app/login/loginOptions'
import { useIsDeviceUser } from 'tarvik.auth/app/profile/deviceUser'
import { refreshProfile } from 'tarvik.auth/app/profile/updateProfile'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { getCustomUserFields } from 'tarvik.auth/app/state/selectors'
import { t as authText } from 'tarvik.auth/app/texts'
import { TextComponent, type TextComponentProps } from 'tarvik.core-ui/app/TextComponent'
import { navigateToAccountEditScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { CustomerFailure, isProfileMissing } from '../points/CustomerFailure'
import { useCountry } from '../profile/useCountry'
import { t } from '../texts'
import { getProfileRows, type ProfileRow } from './profileRows'

interface ProfileDetailsProps extends Pick<TreeComponentProps, 'componentMounted' | 'tryAgain'> {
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

const noSettings: AuthSettings = {}

/** Returns the profile's rows, and whether the client wants to show any field, even if the customer hasn't filled it in. */
function useRows(order?: string[]): { rows: ProfileRow[]; hasFields: boolean } {
  const user = useSelector(getUser)
  const auth = useSelector(state => getVrelSettings(state, 'auth')) ?? noSettings
  const definitions = useSelector(getCustomUserFields) ?? []
  const countryName = useCountry(user?.address?.country)?.name ?? ''
  if (!user) return { rows: [], hasFields: false }
  const fields = [...Object.values(auth.attributes ?? {}), ...definitions]
  const rows = getProfileRows(user, { order, auth, definitions, countryName })
  return { rows, hasFields: fields.some(field => field?.show_in_app === true) }
}

function openEditor() {
  if (!isLoginFlowEnabled()) return navigateToAccountEditScreen()
  const [screen, configurationKey] = ['tarvik.auth.GenericAuthScreen', 'account_edit_screen']
  const title = t('navigationBarItem.navBarTitle')
  openInModal(screen, { configurationKey, key: `${screen}-${configurationKey}`, title, isEditMode: true, isScrollable: false })
}

/** Shows the customer's profile as part of a configured screen, with a button to change it. */
export function ProfileDetails(props: ProfileDetailsProps) {
  const { showTitle = true, showEditProfileButton = true, titleProps, componentMounted, tryAgain } = props
  const dispatch = useDispatch()
  const { isDeviceUser } = useIsDeviceUser()
  const canEdit = showEditProfileButton && !isDeviceUser
  const { rows, hasFields } = useRows(props.userFieldsOrder)
  const isMissing = useSelector(isProfileMissing)
  useTreeDependencies(componentMounted, { name: 'fetchUserProfile', func: () => dispatch(fetchUserProfile()) })
  const isLoaded = useSelector(state => isValid(getUser(state)))
  // In a tab, the screen stays open for days. Meanwhile, the profile may have been changed elsewhere. If it couldn't be loaded at
  // all, the app itself tries again.
  useOnReturn(() => isLoaded && dispatch(refreshProfile()))
  if (isMissing) return <CustomerFailure tryAgain={tryAgain} />
  // Without this button, customers with an empty profile couldn't fill it in.
  if (!rows.length && !(hasFields && canEdit)) return null

  const color = variable('featuredColor')
  const titleStyle = { fontWeight: 'bold', fontSize: variable('text.fontSize') * 1.1 }
  return (
    <View testID="profileDetails" style={props.containerStyle}>
      {(showTitle || showEditProfileButton) && (
        <View styleName="horizontal v-center space-between" style={{ flexWrap: 'wrap', columnGap: 15 }}>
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
          {canEdit && (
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
