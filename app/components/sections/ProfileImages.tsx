/*
 * Wraps a pressable profile picture in withChangeProfileImage, which supplies the user, the
 * loading flag and the press handler. The inner component only displays them and reports the
 * press.
 */
import { TouchableOpacity } from '@app/kit'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { ProfileImage } from 'tarvik.auth/app/profile/ProfileImage'
import { withChangeProfileImage } from 'tarvik.auth/app/profile/withChangeProfileImage'

/**
 * user may be absent. In that case, or with no photos, the optional chain passes undefined as the
 * uri.
 */
interface PictureProps {
  user?: UserProfile
  photoChangeAnimating: boolean
  onPress(uploadNow: boolean): void
}

/** The signed-in customer's picture. Customers can press it to upload another one. */
export const ProfileImages = withChangeProfileImage(({ user, photoChangeAnimating, onPress }: PictureProps) => (
  <TouchableOpacity testID="profileImage" accessibilityRole="button" onPress={() => onPress(true)}>
    <ProfileImage uri={user?.photos?.[0]?.photo_url} imageHeight={120} isEditable isLoading={photoChangeAnimating} />
  </TouchableOpacity>
))
