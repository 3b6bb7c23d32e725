import { bindStyle, Caption, Divider, Screen, type StyleOf, Tile, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { PageTitle } from 'brivola.application/app/PageTitle'
import { useContentTitle } from 'brivola.navigation/app/header/useScreenTitle'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import { LongPage } from 'tarvik.core-ui/app/lists/LongPage'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { PreferredLocationButton } from '../favourite/PreferredLocationButton'
import { ext } from '../names'
import type { Place } from '../places'
import { BusinessStatus } from '../rows/placeParts'
import { MissingPlace } from './MissingPlace'
import { Description, OpeningTimes, PlaceLinks, PlaceMap, RsvpButton, ShopRewards } from './PlaceDetailsParts'
import { type PlaceParams, usePlace } from './usePlace'

type ScreenName = 'PlaceDetails' | 'PlaceDetailsFixedNavbar' | 'MediumPlaceDetails' | 'ScalablePlaceDetails'

interface Layout {
  name: ScreenName
  lead: (place: Place, width: number) => ReactNode
  heading: (place: Place) => ReactNode
  hasRewards?: boolean
  /** Whether the heading is above the reservation button, instead of below it. */
  isHeadingFirst?: boolean
  hasTestIds?: boolean
  screenStyle?: string
}

const picture = (place: Place, styleName: string) =>
  place.image && <FastImage source={{ uri: place.image }} styleName={styleName} />
const addressOf = ({ address }: Place) => getFormattedAddress(address)
/** Adds space between the header and the name if there is no picture between them. */
const topGap = ({ image }: Place) => (image ? undefined : { marginTop: 20 })

/** Creates a screen with a place's details. There are four such screens, and clients choose one by its name. */
function createScreen({ name, lead, heading, hasRewards = true, isHeadingFirst, hasTestIds = true, screenStyle }: Layout) {
  const Content = ({
    place,
    route,
    style,
  }: Partial<ScreenProps<PlaceParams>> & { place: Place; style: StyleOf<`tarvik.locations.${ScreenName}`> }) => {
    const { width } = useWindowDimensions()
    const showsRewards = useSelector(state => getVrelSettings(state, 'locations')?.show_bounties === true)
    const { renderSelectedMarkerView } = getRouteParams({ route })
    const top = [<RsvpButton key="rsvp" place={place} />, <View key="heading">{heading(place)}</View>]
    return (
      <>
        {lead(place, width)}
        <View style={style.container}>
          {isHeadingFirst ? top.reverse() : top}
          <PreferredLocationButton locationId={place.id} />
          <Description place={place} backgroundColor={style.backgroundColor} />
          {showsRewards && hasRewards && place.id !== undefined && <ShopRewards shopId={place.id} />}
          <OpeningTimes place={place} />
          <PlaceMap place={place} renderSelectedMarkerView={renderSelectedMarkerView} />
          <PlaceLinks place={place} hasTestIds={hasTestIds} textStyle={style.disclosureButtonText} />
        </View>
      </>
    )
  }

  return bindStyle(ext(name))<Partial<ScreenProps<PlaceParams>>>(({ route, style }) => {
    const found = usePlace(route)
    useContentTitle(found.place?.name)
    return (
      <Screen styleName={screenStyle}>
        {found.place ? (
          <LongPage testID="screen.placeDetails">
            <Content {...{ place: found.place, route, style }} />
          </LongPage>
        ) : (
          <MissingPlace found={found} />
        )}
      </Screen>
    )
  })
}

const classic: Omit<Layout, 'name'> = {
  screenStyle: 'paper',
  lead: place => picture(place, 'large-square'),
  heading: place => (
    <Tile>
      <View styleName="md-gutter">
        <PageTitle>{place.name}</PageTitle>
        <Caption>{addressOf(place)}</Caption>
        <BusinessStatus place={place} />
      </View>
      <Divider styleName="line" />
    </Tile>
  ),
}

export const PlaceDetails = createScreen({ name: 'PlaceDetails', ...classic })
export const PlaceDetailsFixedNavbar = createScreen({ name: 'PlaceDetailsFixedNavbar', ...classic })

export const MediumPlaceDetails = createScreen({
  name: 'MediumPlaceDetails',
  isHeadingFirst: true,
  hasTestIds: false,
  lead: place => picture(place, 'large-banner'),
  heading: place => (
    <View styleName="vertical h-center md-gutter" style={topGap(place)}>
      <PageTitle styleName="h-center">{place.name}</PageTitle>
      {addressOf(place) !== '' && <Caption styleName="h-center">{addressOf(place)}</Caption>}
      <BusinessStatus place={place} />
    </View>
  ),
})

export const ScalablePlaceDetails = createScreen({
  name: 'ScalablePlaceDetails',
  isHeadingFirst: true,
  hasRewards: false,
  lead: (place, width) => place.image && <ScalableImage source={{ uri: place.image }} width={width} />,
  heading: place => (
    <Tile styleName="text-centric" style={topGap(place)}>
      <PageTitle testID="placeDetails.title" styleName="h-center" numberOfLines={3}>
        {place.name}
      </PageTitle>
      <Caption styleName="h-center">{addressOf(place)}</Caption>
      <BusinessStatus place={place} />
    </Tile>
  ),
})
