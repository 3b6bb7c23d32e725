import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { bindStyle, Icon, Text, TouchableOpacity, View } from '@app/kit'
import { getUser, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { openLogin } from '../login/openLogin'
import { ext } from '../names'
import { fetchUserProfile } from '../state/requests'
import { t } from '../texts'
import { withChangeProfileImage } from './withChangeProfileImage'

interface ProfileHeaderProps extends Pick<TreeComponentProps, 'componentMounted'> {
  containerStyle?: object
  profileImageStyle?: object
  nameTextStyle?: object
  buttonTextStyle?: object
  deviceUserTextStyle?: object
  registerButtonProps?: object
  /** Hides the name, because the form below has a field for it. */
  isEditMode?: boolean
  changeProfileImage?: (uploadNow: unknown) => void
}

const noPhoto = require('../assets/images/default-profile-picture.png')

const Header = bindStyle(ext('ProfileHeader'))<ProfileHeaderProps>(props => {
  const { changeProfileImage, componentMounted, isEditMode = false, style } = props
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const isForDevice = isDeviceUser(user)
  useTreeDependencies(componentMounted, { name: 'fetchUserProfile', func: () => dispatch(fetchUserProfile()) })

  const photo = user?.photos?.[0]?.photo_url
  return (
    <View styleName="vertical h-center" style={props.containerStyle}>
      <View>
        <FastImage
          skipTransform
          styleName="placeholder"
          accessible={false}
          source={photo ? { uri: photo } : noPhoto}
          defaultSource={noPhoto}
          style={{ ...style.photo, ...props.profileImageStyle }}
        />
        <TouchableOpacity
          testID="profileHeader.changePhoto"
          accessibilityRole="button"
          accessibilityLabel={t('profileHeader.accessibility.editProfilePictureButtonLabel')}
          activeOpacity={0.8}
          hitSlop={8}
          style={style.cameraButton}
          onPress={changeProfileImage}
        >
          <Icon name="take-a-photo" style={style.cameraIcon} />
        </TouchableOpacity>
      </View>
      {user && !isForDevice && !isEditMode && <Text style={{ ...style.name, ...props.nameTextStyle }}>{user.name}</Text>}
      {isForDevice && (
        <>
          <Text style={{ ...style.deviceUserText, ...props.deviceUserTextStyle }}>{t('profileHeader.deviceUserMessage')}</Text>
          <VrelButton
            testID="profileHeader.register"
            viewStyle={style.registerButton}
            onPress={openLogin}
            {...props.registerButtonProps}
          >
            <Text style={{ ...style.registerButtonText, ...props.buttonTextStyle }}>
              {t('profileHeader.completeProfileText')}
            </Text>
          </VrelButton>
        </>
      )}
    </View>
  )
})

/** The customer's photo, which they can change here, and their name. Customers without an account are invited to create one. */
export const ProfileHeader = withChangeProfileImage(Header, 'changeProfileImage')
