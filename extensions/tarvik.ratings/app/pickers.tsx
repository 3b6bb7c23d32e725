import { isMotionReduced } from '@app/device/reduced-motion'
import { type AnyComponent, Divider, DropDownMenu, TouchableOpacity, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useRef } from 'react'
import { Animated, Easing, useWindowDimensions } from 'react-native'
import { useClientAnimation } from 'tarvik.core-ui/app/pictures/useClientAnimation'
import { gradesOf } from './rating'
import { t } from './texts'

interface PickerProps {
  rating: number
  onChange: (rating: number) => void
}

const STARS = [1, 2, 3, 4, 5]
const MS_PER_STAR = 200

function StarPicker({ rating, onChange, source, Player }: PickerProps & { source: object; Player: AnyComponent }) {
  const width = useWindowDimensions().width - 100
  const progress = useRef(new Animated.Value(rating / STARS.length)).current
  const choose = (star: number) => {
    onChange(star)
    const duration = isMotionReduced() ? 0 : Math.abs(star - rating) * MS_PER_STAR
    Animated.timing(progress, { toValue: star / STARS.length, duration, easing: Easing.linear, useNativeDriver: false }).start()
  }
  return (
    <View>
      <Divider styleName="line" />
      <View style={{ width, height: (width * 220) / 1200, alignSelf: 'center', marginVertical: 15 }}>
        <Player source={source} progress={progress} style={{ width: '100%', height: '100%' }} />
        <View styleName="horizontal" style={{ position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 }}>
          {STARS.map(star => (
            <TouchableOpacity
              key={star}
              testID={`button-rating-${star}`}
              accessibilityRole="radio"
              accessibilityLabel={t('starLabel', { count: star })}
              accessibilityState={{ checked: star === rating }}
              style={{ flex: 1 }}
              onPress={() => choose(star)}
            />
          ))}
        </View>
      </View>
      <Divider styleName="line" />
    </View>
  )
}

/** Shows stars if the client has an animation for them, but no grades of its own. Otherwise, shows a list of grades. */
export function GradePicker({ rating, onChange }: PickerProps) {
  const own = useSelector(state => getVrelSettings(state, 'user-ratings')?.rating_scale)
  // Ignores a scale without grades, because customers couldn't choose one.
  const scale = own?.some(({ value }) => value !== 0) ? own : undefined
  const { Player, source, isLoading } = useClientAnimation('ratingsAnimation')
  if (scale === undefined && isLoading) return null
  if (scale === undefined && source && Player) return <StarPicker {...{ rating, onChange, source, Player }} />
  const grades = gradesOf(scale, t('ratingScalePlaceholderText'))
  return (
    <DropDownMenu
      testID="rating.scale"
      styleName="horizontal"
      options={grades}
      selected={grades.find(({ value }) => value === rating)}
      titleKey="title"
      valueKey="value"
      onSelect={({ value }) => onChange(value)}
    />
  )
}
