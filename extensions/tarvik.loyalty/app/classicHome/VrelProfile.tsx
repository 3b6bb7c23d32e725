import { bindStyle, Caption, Text, TouchableOpacity, View } from '@app/kit'
import type { UserStatus as Status } from 'brivola.application/app/customer/relationship'
import { getCustomerRelationship, getUserStatus } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { ext } from '../names'
import type { ProfileProps } from '../points/ProfileComponent'
import { t } from '../texts'

const pictureSide = { marginRight: 32 }
const textSide = { marginRight: 117 }
const badge = { borderRadius: 17, borderWidth: 2, minWidth: 30, minHeight: 30, alignItems: 'center', justifyContent: 'center' }
const badgeIcon = { width: 25, height: 25 }

/** Shows the customer's picture, name, points and badges in a row. */
export const VrelProfile = bindStyle(ext('VrelProfile'))<ProfileProps>(({ style, ...props }) => {
  const { first_name: firstName, last_name: lastName } = useSelector(getUser) ?? {}
  const { points } = useSelector(getCustomerRelationship)
  const statuses = useSelector(getUserStatus)
  const { overlayColor } = style
  return (
    <View testID="vrelProfile" styleName="horizontal" style={style.viewStyle}>
      <View style={pictureSide}>{props.renderProfileImage?.()}</View>
      <View style={textSide}>
        {firstName && lastName && (
          <TouchableOpacity testID="profile.name" accessibilityRole="button" onPress={props.openAccountScreen}>
            <Caption>{`${firstName} ${lastName}`.toUpperCase()}</Caption>
          </TouchableOpacity>
        )}
        <View styleName="horizontal v-center">
          <TouchableOpacity testID="profile.points" accessibilityRole="button" onPress={props.openActivityFeedModal}>
            <Text style={style.numberStyle}>{points}</Text>
            <Text style={style.textStyle}>{t('vrelProfile.loyaltyPoints', { count: points ?? 0 })}</Text>
          </TouchableOpacity>
          {statuses.length > 0 && (
            <>
              <View style={style.dividerStyle} />
              <View styleName="horizontal v-center" style={{ minWidth: 30, minHeight: 30 }}>
                {statuses
                  .filter(status => status?.icon)
                  .map(({ id, name, icon }) => (
                    <View key={id} style={{ ...badge, borderColor: overlayColor, backgroundColor: overlayColor }}>
                      <FastImage accessibilityLabel={name} source={{ uri: icon }} style={badgeIcon} />
                    </View>
                  ))}
              </View>
            </>
          )}
        </View>
      </View>
    </View>
  )
})

const grid = { width: '80%', alignSelf: 'center' }
const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' }
const picture = { width: 50, height: 50 }

const inRows = (statuses: Status[], columns: number): Status[][] =>
  Array.from({ length: Math.ceil(statuses.length / columns) }, (_, at) => statuses.slice(at * columns, (at + 1) * columns))

/** Shows the badges of the customer's status. */
export const UserStatus = bindStyle(ext('UserStatus'))<{ numOfColumns?: number }>(({ numOfColumns = 3 }) => {
  const statuses = useSelector(getUserStatus)
  if (!Array.isArray(statuses) || !statuses.length) return null
  return (
    <View testID="userStatus" style={grid}>
      {inRows(statuses, numOfColumns).map((statusesOfRow, index) => (
        <View key={statusesOfRow[0]?.id} style={{ ...row, marginTop: index ? 10 : 0 }}>
          {statusesOfRow.map(({ id, name, icon }) => (
            <FastImage
              key={id}
              accessible={Boolean(name && icon)}
              accessibilityLabel={name && icon ? name : ''}
              source={icon ? { uri: icon } : undefined}
              style={picture}
            />
          ))}
        </View>
      ))}
    </View>
  )
})
