import { bindStyle, Caption, Divider, Tile, TouchableOpacity, View } from '@app/kit'
import { PageTitle } from 'brivola.application/app/PageTitle'
import { Favorite } from 'brivola.favorites/app/Favorite'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { FastImageBackground } from 'tarvik.core-ui/app/pictures/FastImage'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { ext, PLACES_SCHEMA } from '../names'
import type { Place } from '../places'
import { BusinessStatus, withOpenPlaceDetails } from './placeParts'

const whiteIcon = { color: 'white' }
/** Keeps the bookmark readable on light photos. */
const upperShade = ['rgba(0, 0, 0, 0.45)', 'rgba(0, 0, 0, 0)'] as const
/** Keeps the texts readable on light photos. It begins above the texts, however tall they are. */
const lowerShade = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0.7)'] as const
const ABOVE_TEXTS = 45

interface PlaceViewProps {
  place: Place
  onPress?: () => void
}

export const PlacePhotoView = bindStyle(ext('PlacePhotoView'))<PlaceViewProps>(({ place, onPress }) => (
  <View>
    <TouchableOpacity testID={`place.item.${place.id}`} accessibilityRole="button" onPress={onPress}>
      <Divider styleName="line" />
      <FastImageBackground
        styleName={`large-banner ${place.image ? 'placeholder' : 'plain'}`}
        source={place.image ? { uri: place.image } : undefined}
      >
        <LinearGradient colors={upperShade} locations={[0, 0.3]} style={StyleSheet.absoluteFill} />
        <Tile style={{ paddingTop: ABOVE_TEXTS }}>
          <LinearGradient colors={lowerShade} locations={[0, 0.4, 1]} style={StyleSheet.absoluteFill} />
          <PageTitle numberOfLines={2} style={{ marginRight: 40 }}>
            {place.name}
          </PageTitle>
          <Caption>{getFormattedAddress(place.address)}</Caption>
          <BusinessStatus place={place} />
        </Tile>
      </FastImageBackground>
      <Divider styleName="line" />
    </TouchableOpacity>
    {/* Not inside the row's button, because screen readers can't reach a button inside a button. */}
    <View styleName="actions md-gutter">
      <Favorite item={place} schema={PLACES_SCHEMA} iconProps={{ style: whiteIcon }} />
    </View>
  </View>
))

export const PlaceFeaturedView = bindStyle(ext('PlaceFeaturedView'))<PlaceViewProps>(({ place, onPress }) => {
  const { width } = useWindowDimensions()
  return (
    <TouchableOpacity accessibilityRole="button" accessibilityLabel={place.name} onPress={onPress}>
      {place.image ? <ScalableImage source={{ uri: place.image }} width={width} /> : null}
    </TouchableOpacity>
  )
})

export const PlacePhoto = withOpenPlaceDetails(PlacePhotoView)
export const FeaturedPlace = withOpenPlaceDetails(PlaceFeaturedView)
