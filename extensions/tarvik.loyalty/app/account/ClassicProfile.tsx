import { Divider, Heading, Icon, SectionHeader, type StyleOf, Text, TouchableOpacity, View } from '@app/kit'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { getUserStatus } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { useSelector } from 'brivola.redux/app/state'
import { shownDate } from 'tarvik.auth/app/fields/dates'
import { ProfileImage } from 'tarvik.auth/app/profile/ProfileImage'
import { isUserMergeable } from 'tarvik.auth/app/profile/verification'
import { useProfileImage } from 'tarvik.auth/app/profile/withChangeProfileImage'
import { getCustomUserFields } from 'tarvik.auth/app/state/selectors'
import { useCountry } from '../profile/useCountry'
import { t } from '../texts'
import { genderText, isPhotoEditable, statusText } from './accountRules'
import { getCustomFieldRows } from './customFieldRows'

type Look = StyleOf<'tarvik.loyalty.AccountScreen'>

const noSettings: AuthSettings = {}

/** Shows the photo with the badges of the customer's status. Customers who have no photo yet can add one here. */
function Photo({ user }: { user: UserProfile }) {
  const { change, photoChangeAnimating } = useProfileImage()
  const statuses = useSelector(getUserStatus)
  const isEditable = isPhotoEditable(user)
  return (
    <TouchableOpacity
      testID="account.photo"
      accessibilityRole={isEditable ? 'button' : undefined}
      accessibilityLabel={isEditable ? t('editProfileScreen.accessibility.profileImageEditButtonLabel') : undefined}
      disabled={!isEditable || photoChangeAnimating}
      styleName="md-gutter-top"
      onPress={() => void change(true)}
    >
      <ProfileImage
        uri={user.photos?.[0]?.photo_url}
        imageHeight={120}
        userStatus={statuses}
        isEditable={isEditable}
        isLoading={photoChangeAnimating}
      />
    </TouchableOpacity>
  )
}

/** Returns a line of text for each filled-in profile field that the client wants to show. */
function useLines(user: UserProfile): [name: string, line: string][] {
  const auth = useSelector(state => getVrelSettings(state, 'auth')) ?? noSettings
  const isMergeable = useSelector(isUserMergeable)
  const status = statusText(useSelector(getUserStatus))
  const { street, street_number, city_code, city, country: code } = user.address ?? {}
  const country = useCountry(code)?.name
  const labelled = (label: string, value?: string) => value && `${label}: ${value}`
  const gender = genderText(user.gender, 'accountScreen', auth)
  const birthday = shownDate(user.birthday)
  const lines: [string, string | undefined][] = [
    ['email', user.email && t('accountScreen.profileEmail', { email: user.email })],
    ['gender', gender && t('accountScreen.profileGender', { gender })],
    ['phone_number', user.phone_number && t('accountScreen.profilePhoneNumber', { phoneNumber: user.phone_number })],
    ['birthday', birthday && t('accountScreen.profileBirthday', { birthday })],
    ['status', status && t('accountScreen.profileStatus', { status })],
    ['customer_id', isMergeable ? '' : labelled(t('customerIdText'), user.customer_id)],
    ['street', labelled(t('streetText'), street)],
    ['street_number', labelled(t('streetNumberText'), street_number)],
    ['city_code', labelled(t('cityCodeText'), city_code)],
    ['city', labelled(t('cityText'), city)],
    ['country', labelled(t('countryText'), country)],
  ]
  return lines.filter((line): line is [string, string] => Boolean(line[1]) && auth.attributes?.[line[0]]?.show_in_app !== false)
}

const Line = ({ name, text }: { name: string; text: string }) => (
  <>
    <Text testID={`account.${name}`} styleName="md-gutter">
      {text}
    </Text>
    <Divider styleName="line" />
  </>
)

/** Shows the photo, the name, and below them the other fields. */
export function ClassicProfile({ user }: { user: UserProfile }) {
  const hasPhoto = useSelector(getAppSettings)?.enable_profile_picture
  const lines = useLines(user)
  return (
    <>
      {hasPhoto && <Photo user={user} />}
      {user.first_name && user.last_name && (
        <Heading
          styleName={`h-center md-gutter ${hasPhoto ? '' : 'xl-gutter-top'}`}
        >{`${user.first_name} ${user.last_name}`}</Heading>
      )}
      <SectionHeader>{t('accountScreen.accountCaption')}</SectionHeader>
      {lines.map(([name, text]) => (
        <Line key={name} name={name} text={text} />
      ))}
    </>
  )
}

interface CompactProfileProps {
  user: UserProfile
  isEditable: boolean
  onPress: () => void
  style: Look
}

/** A card with the most important fields. Pressing it opens the form that changes them. */
export function CompactProfile({ user, isEditable, onPress, style }: CompactProfileProps) {
  const hasPhoto = useSelector(getAppSettings)?.enable_profile_picture
  const { first_name: first, last_name: last, email } = user
  const lines = [first && last ? `${first} ${last}`.toUpperCase() : '', email, shownDate(user.birthday)].filter(Boolean)
  return (
    <>
      <TouchableOpacity
        testID="account.card"
        accessibilityRole="button"
        disabled={!isEditable}
        styleName="horizontal v-center md-gutter"
        onPress={onPress}
      >
        {hasPhoto && (
          <View styleName="md-gutter-right">
            <ProfileImage uri={user.photos?.[0]?.photo_url} imageHeight={40} />
          </View>
        )}
        <View style={{ flex: 1 }}>
          {lines.map((line, index) => (
            <Text key={line} styleName={index ? '' : 'bold-font'}>
              {line}
            </Text>
          ))}
        </View>
        {isEditable && <Icon name="right-arrow" style={style.disclosureIconStyle} />}
      </TouchableOpacity>
      <Divider styleName="line" />
    </>
  )
}

/** Shows the customer's answers to the fields that the client has added to the profile. */
export function CustomFieldLines({ style }: { style: Look }) {
  const rows = getCustomFieldRows(useSelector(getCustomUserFields), useSelector(getUser))
  return rows.map(({ key, name, value }) => (
    <View key={key}>
      <Text testID={`account.custom.${key}`} style={style.customUserFieldStyle}>
        {[name, value].filter(Boolean).join(': ')}
      </Text>
      <Divider styleName="line" />
    </View>
  ))
}
