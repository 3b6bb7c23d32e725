import { memoWithTexts } from '@app/framework'
import { Caption, Divider, Row, Subtitle, Text, TouchableOpacity, View } from '@app/kit'
import type { ReactNode } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import noImage from '../assets/images/no_image.png'
import { distanceText, type Place } from '../places'
import { t } from '../texts'
import { BusinessStatus, withOpenPlaceDetails } from './placeParts'

interface BadgeProps {
  value?: string | number
  children?: ReactNode
  /** Shown instead of the badge. */
  element?: ReactNode
  onPress?: () => void
  containerStyle?: object
  textStyle?: object
  wrapperStyle?: object
  [viewProp: string]: unknown
}

const pill = {
  borderRadius: 20,
  paddingHorizontal: 12,
  paddingVertical: 3,
  backgroundColor: 'lightgrey',
  alignItems: 'center',
  justifyContent: 'center',
}

/** Shows a short value on a coloured background. */
function Badge({ value, children, element, onPress, containerStyle, textStyle, wrapperStyle, ...props }: BadgeProps) {
  if (element) return <>{element}</>
  if (children && value !== undefined) console.warn('A badge can only contain either children or a value')
  const Container = onPress ? TouchableOpacity : View
  return (
    <View style={{ flexDirection: 'row', ...wrapperStyle }}>
      <Container {...props} {...(onPress && { accessibilityRole: 'button', onPress })} style={{ ...pill, ...containerStyle }}>
        {children ?? <Text style={{ fontSize: 14, color: 'white', ...textStyle }}>{value}</Text>}
      </Container>
    </View>
  )
}

interface PlaceIconViewProps {
  place?: Place
  onPress?: (place: Place) => void
  disabled?: boolean
  /** Whether a customer is signed in. If so, the row shows their points at the place. */
  authenticated?: boolean
  /** Style of the distance. */
  badgeStyle?: { containerStyle?: object; textStyle?: object }
  /** Address of a picture for places without a logo. */
  fallbackIcon?: string
}

const numberOr0 = (value: unknown) => Number(value) || 0

/** Aligns numbers in a column. */
const column = { minWidth: 28, textAlign: 'right' } as const

function LoyaltyFigures({ place, authenticated }: { place: Place; authenticated: boolean }) {
  const points = numberOr0(place.shop_cr_points)
  const rewards = numberOr0(place.reward_count)
  const figures = [
    ...(authenticated ? [[points, t('placeIconView.currentPoints', { count: points, shopName: place.name ?? '' })]] : []),
    [rewards, t('placeIconView.redeemableRewards', { count: rewards })],
  ]
  return (
    <View>
      {figures.map(([figure, text], index) => (
        <View key={index} styleName="horizontal">
          <Caption style={{ marginRight: 6, ...(figures.length > 1 && column) }}>{figure}</Caption>
          <Caption numberOfLines={2} style={{ flex: 1 }}>
            {text}
          </Caption>
        </View>
      ))}
    </View>
  )
}

/** If large letters leave too little room for the text, the distance moves below it. */
const besidePicture = {
  flex: 1,
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'flex-end',
} as const

/** A list row with a place's logo, name, distance and points. Places without points show their address. */
export const PlaceIconViewPickerItem = memoWithTexts((props: PlaceIconViewProps) => {
  const { place, onPress, disabled, authenticated = false, badgeStyle = {}, fallbackIcon = '' } = props
  const picture = place?.logo || fallbackIcon
  const distance = place ? distanceText(place) : ''
  const look = disabled ? { opacity: 0.5 } : undefined
  return (
    <TouchableOpacity
      testID={`place.item.${place?.id}`}
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={() => {
        if (place) onPress?.(place)
      }}
    >
      <Row>
        <FastImage source={picture ? { uri: picture } : noImage} styleName="small rounded-corners" style={look} />
        <View style={besidePicture}>
          <View style={{ flex: 1, minWidth: '55%' }}>
            <View style={look}>
              <Subtitle styleName="bold-font" numberOfLines={2}>
                {place?.name}
              </Subtitle>
              {place?.loyalty_enabled ? (
                <LoyaltyFigures place={place} authenticated={authenticated} />
              ) : (
                <Caption numberOfLines={2}>{getFormattedAddress(place?.address)}</Caption>
              )}
            </View>
            <BusinessStatus place={place} />
          </View>
          {distance !== '' && (
            <View styleName="sm-gutter-left">
              <Badge value={distance} {...badgeStyle} />
            </View>
          )}
        </View>
      </Row>
      <Divider styleName="line" />
    </TouchableOpacity>
  )
})

export const PlaceIconView = withOpenPlaceDetails(PlaceIconViewPickerItem)
