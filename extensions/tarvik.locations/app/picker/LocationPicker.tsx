import { Divider, Row, ScrollView, Spinner, Subtitle, Text, Title, TouchableOpacity } from '@app/kit'
import { useResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import type { ComponentProps } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import noImage from '../assets/images/no_image.png'
import type { Place } from '../places'
import { createKeyFromQueryParams } from '../state/collectionKeys'
import { fetchFilteredOverviewData } from '../state/requests'
import { getLocationsState } from '../state/state'

interface LocationItemProps {
  title: string
  imageSource: ComponentProps<typeof FastImage>['source']
  showTopLine?: boolean
  onPress: () => void
}

export const LocationItem = ({ title, imageSource, showTopLine = false, onPress }: LocationItemProps) => (
  <TouchableOpacity accessibilityRole="button" accessibilityLabel={title} onPress={onPress}>
    {showTopLine && <Divider styleName="line" />}
    <Row>
      <FastImage source={imageSource} styleName="small rounded-corners" />
      <Subtitle styleName="bold-font" numberOfLines={2}>
        {title}
      </Subtitle>
    </Row>
    <Divider styleName="line" />
  </TouchableOpacity>
)

interface LocationPickerProps {
  onPress: (place: Place) => void
  title?: string
  subtitle?: string
  queryParams?: Record<string, unknown>
}

/** Lists all places that match the query. */
export function LocationPicker({ onPress, title, subtitle, queryParams = {} }: LocationPickerProps) {
  const { items, status, refresh } = useResourceList<Place>(state => getLocationsState(state).placesOverview, {
    key: createKeyFromQueryParams({ serializer: 'minimal', sort: 'location', ...queryParams }),
    load: () => fetchFilteredOverviewData(undefined, queryParams, true),
  })
  return (
    <ScrollView testID="locations.pickerList">
      {title && <Title styleName="h-center md-gutter">{title}</Title>}
      {subtitle && <Text styleName="h-center">{subtitle}</Text>}
      {status.isError && !items.length && <LoadFailure isLoading={status.isBusy} onRetry={refresh} />}
      {status.isBusy && !status.isInitialized ? (
        <Spinner styleName="xl-gutter-top" />
      ) : (
        items.map((place, index) => (
          <LocationItem
            key={place.id}
            title={place.name ?? ''}
            imageSource={place.logo ? { uri: place.logo } : noImage}
            showTopLine={index === 0}
            onPress={() => onPress(place)}
          />
        ))
      )}
    </ScrollView>
  )
}
