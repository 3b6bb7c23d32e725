import { bindStyle, Icon, Spinner, type Styled, View } from '@app/kit'
import { FastImage, FastImageBackground } from 'tarvik.core-ui/app/pictures/FastImage'
import { ext } from '../names'
import { t } from '../texts'

interface Status {
  icon?: string
  name?: string
}

interface ProfileImageProps {
  uri?: string
  imageHeight: number
  isEditable?: boolean
  isLoading?: boolean
  /** The first icon is shown on the photo, the others beside it. */
  userStatus?: Status[]
}

export const noPhoto = require('../assets/images/default-profile-picture.png')

/** Position of the status icon. Fits the photo's size on the home screen. */
const badgePlace = { position: 'absolute', left: 85, top: 85, flexDirection: 'row' }
const besidePhoto = { ...badgePlace, left: 0 }
const badgeFrame = {
  minWidth: 35,
  minHeight: 35,
  borderRadius: 17,
  borderWidth: 2,
  alignItems: 'center',
  justifyContent: 'center',
}
const foot = {
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: 0,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: 'rgba(0, 0, 0, 0.5)',
}
const badgeIcon = { width: 30, height: 30 }

export const filterEmptyStatusIcons = (statuses?: unknown): Status[] =>
  Array.isArray(statuses) ? statuses.filter(status => status?.icon) : []

/** The customer's photo in a circle, with badges for their status. */
export const ProfileImage = bindStyle(ext('ProfileImage'))<ProfileImageProps>(props => {
  const { imageHeight, userStatus, style } = props
  const [first, ...others] = filterEmptyStatusIcons(userStatus)
  const filler = { flex: 1, height: imageHeight }
  return (
    <View styleName="h-center solid vertical" style={{ flexDirection: 'row' }}>
      <View style={filler} />
      <UserPhoto {...props} status={first} />
      <View style={filler}>
        {others.length > 0 && (
          <View style={besidePhoto}>
            {others.map((status, index) => (
              <StatusImage key={index} status={status} overlayColor={style.overlayColor} />
            ))}
          </View>
        )}
      </View>
    </View>
  )
})

function UserPhoto({
  uri,
  imageHeight,
  isEditable,
  isLoading,
  status,
  style,
}: ProfileImageProps & Styled<'tarvik.auth.ProfileImage'> & { status?: Status }) {
  const circle = { width: imageHeight, height: imageHeight, borderRadius: imageHeight / 2 }
  return (
    <View>
      <FastImageBackground
        styleName="placeholder"
        accessible
        accessibilityLabel={t('accessibility.profileImageLabel')}
        source={uri ? { uri } : noPhoto}
        defaultSource={noPhoto}
        skipTransform
        style={{ ...circle, overflow: 'hidden', backgroundColor: style.overlayColor }}
      >
        {isLoading ? (
          <Spinner style={{ size: 'small', color: style.featuredColor }} />
        ) : (
          isEditable && <EditMark height={imageHeight / 4} style={style.editIcon} />
        )}
      </FastImageBackground>
      {status && (
        <View style={badgePlace}>
          <StatusImage status={status} overlayColor={style.overlayColor} />
        </View>
      )}
    </View>
  )
}

/** A camera icon on a dark strip, which keeps the icon visible on any photo. */
const EditMark = ({ height, style }: { height: number; style?: object }) => (
  <View style={{ ...foot, height }}>
    <Icon name="take-a-photo" style={{ ...style, width: height * 0.7, height: height * 0.7 }} />
  </View>
)

const StatusImage = ({ status, overlayColor }: { status: Status; overlayColor: string }) => (
  <View style={{ ...badgeFrame, borderColor: overlayColor, backgroundColor: overlayColor }}>
    <FastImage accessibilityLabel={status.name} source={{ uri: status.icon }} style={badgeIcon} />
  </View>
)
