/*
 * Shows the signed-in customer's profile in one of two layouts. Both get the same actions and a
 * function that renders the photo; the photo reads its own settings from the store and may turn
 * out empty.
 */
import { TouchableOpacity } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { ProfileImage } from 'tarvik.auth/app/profile/ProfileImage'
import { getAppSettings, getUser, getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { ProfileComponent } from '../../profile/ProfileComponent'
import { VrelProfile } from '../../profile/VrelProfile'
import type { UserStatus } from '../../records'
import { getUserStatus } from '../../relationship/selectors'
import { t } from '../../texts'
import type { SectionProps } from '../types'

const BIG_PHOTO = 120
const SMALL_PHOTO = 85

/** The customer's name, photo and points. */
export function ProfileSection({ home }: SectionProps) {
  // Only undefined counts as signed out.
  const isSignedIn = useSelector(getUser) !== undefined
  const statuses = useSelector(getUserStatus)
  const { profileComponentLayout: layout } = home.screen
  // Any layout other than 'big' or 'small' hides the profile. The check stands after the selectors
  // because hooks must run in the same order on each render.
  if (!isSignedIn || !['big', 'small'].includes(layout)) return null

  const actions = { openAccountScreen: home.openAccountScreen, openActivityFeedModal: home.openActivityFeed }
  // Returns a render function, so the profile component decides where the photo goes.
  const photo = (imageHeight: number, userStatus?: UserStatus[]) => () => (
    <Photo imageHeight={imageHeight} userStatus={userStatus} onPress={home.openAccountScreen} />
  )
  if (layout === 'big') return <ProfileComponent {...actions} renderProfileImage={photo(BIG_PHOTO, statuses)} />
  // The small layout passes no statuses, so its photo never shows one.
  return <VrelProfile {...actions} renderProfileImage={photo(SMALL_PHOTO)} />
}

function Photo({ imageHeight, userStatus, onPress }: { imageHeight: number; userStatus?: UserStatus[]; onPress: () => void }) {
  const isEnabled = Boolean(useSelector(getAppSettings)?.enable_profile_picture)
  // Only an explicit true hides the status; a missing setting leaves it visible.
  const hidesStatus = useSelector(state => getVrelSettings(state, 'loyalty')?.hide_user_profile_status === true)
  const uri = useSelector(getUser)?.photos?.[0]?.photo_url
  if (!isEnabled) return null
  return (
    <TouchableOpacity
      testID="profile.photo"
      accessibilityRole="button"
      accessibilityLabel={t('navigationBarItem.label')}
      styleName="md-gutter-vertical"
      onPress={onPress}
    >
      <ProfileImage uri={uri} imageHeight={imageHeight} userStatus={hidesStatus ? undefined : userStatus} />
    </TouchableOpacity>
  )
}
