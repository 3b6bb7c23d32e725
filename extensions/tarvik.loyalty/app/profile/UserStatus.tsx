import { bindStyle, View } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'
import { ext } from '../names'
import type { UserStatus as Status } from '../records'
import { getUserStatus } from '../relationship/selectors'

const grid = { width: '80%', alignSelf: 'center' }
const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' }
const badge = { width: 50, height: 50 }

const inRows = (statuses: Status[], columns: number): Status[][] =>
  Array.from({ length: Math.ceil(statuses.length / columns) }, (_, at) => statuses.slice(at * columns, (at + 1) * columns))

/** The badges of what the customer has reached. */
export const UserStatus = bindStyle(ext('UserStatus'))(({ numOfColumns = 3 }: { numOfColumns?: number; style?: any }) => {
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
              style={badge}
            />
          ))}
        </View>
      ))}
    </View>
  )
})
