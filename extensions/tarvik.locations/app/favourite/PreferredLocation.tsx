import type { TreeComponentProps } from '@app/framework'
import { memoWithTexts, useTreeDependencies } from '@app/framework'
import { Icon, readableOn, Spinner, type Style, Text, TouchableOpacity, View, variable } from '@app/kit'
import type { Id } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useEffect, useMemo, useRef, useState } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { usePlaceById } from '../details/usePlace'
import { ext } from '../names'
import { getAvailabilityStatus } from '../openingHours'
import { LocationPickerModal } from '../picker/LocationPickerModal'
import type { Place } from '../places'
import { t } from '../texts'
import { useFavouriteLocation, useIsOpenNow } from './useFavouriteLocation'

interface PreferredLocationProps extends Pick<TreeComponentProps, 'componentMounted'> {
  /** Address of a picture at the left edge. */
  icon?: string
  /** Overrides the styles of the tile's parts. The keys are the parts' names. */
  style?: Style
}

function createStyles(overrides: Style = {}): Style {
  const text = variable('text') ?? {}
  const base: Style = {
    container: {
      minHeight: 55,
      padding: 12,
      gap: 12,
      alignItems: 'center',
      borderRadius: 8,
      backgroundColor: variable('paperColor'),
      shadowColor: '#000000',
      shadowOpacity: 0.12,
      shadowRadius: 6,
      shadowOffset: { width: 0, height: 2 },
      elevation: 2,
    },
    icon: { width: 24, height: 24 },
    locationName: { fontWeight: 'bold', fontSize: text.fontSize },
    locationAddress: { fontSize: text.fontSize, lineHeight: text.fontSize * 1.2 },
    openStatusText: { fontWeight: 'bold', fontSize: text.fontSize, textAlign: 'right' },
    openningTimesText: { fontSize: text.fontSize, textAlign: 'right' },
    spinner: { color: variable('featuredColor') },
  }
  const merged = Object.fromEntries(Object.entries(base).map(([name, style]) => [name, { ...style, ...overrides[name] }]))
  return { ...overrides, ...merged, container: { ...merged.container, flexDirection: 'row' } }
}

const addressOf = ({ address }: Place) => [address?.street, address?.city].filter(Boolean).join(', ')

function ChosenPlace({ place, styles }: { place: Place; styles: Style }) {
  const { isAvailable, availabilityStatus } = getAvailabilityStatus(place.opening_hours ?? {})
  const { isOpen, title, message } = useIsOpenNow(place, !isAvailable)
  const isClosed = !isAvailable || isOpen === false
  const clientColour = isClosed ? styles.closedTextColor : styles.openedTextColor
  const defaultColour = variable(isClosed ? 'errorColor' : 'successColor')
  const color = clientColour || readableOn(variable('paperColor'), defaultColour, variable('text.color'))
  const open = () => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, { place, title: place.name }, ext('PlaceDetails'))
  return (
    <TouchableOpacity
      testID="preferredLocation.place"
      accessibilityRole="button"
      hitSlop={{ top: 6, bottom: 6 }}
      style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', columnGap: 8 }}
      onPress={open}
    >
      {/* If a large font makes the name too wide, the opening hours move below it. */}
      <View style={{ flex: 1, minWidth: '55%' }}>
        <Text numberOfLines={1} style={styles.locationName}>
          {place.name}
        </Text>
        {addressOf(place) !== '' && (
          <Text numberOfLines={1} style={styles.locationAddress}>
            {addressOf(place)}
          </Text>
        )}
      </View>
      <View>
        <Text style={{ ...styles.openStatusText, color }}>{availabilityStatus ?? title}</Text>
        {isAvailable && message !== '' && (
          <Text numberOfLines={1} style={styles.openningTimesText}>
            {message}
          </Text>
        )}
      </View>
    </TouchableOpacity>
  )
}

/** Shows the customer's favourite place on a configured screen, with its opening state. Without a favourite, shows a picker. */
function PreferredLocationTile({ icon, style, componentMounted }: PreferredLocationProps) {
  const favourite = useFavouriteLocation()
  const [selectedId, setSelectedId] = useState<Id | undefined>(favourite.locationId)
  const styles = useMemo(() => createStyles(style), [style])
  const { data: place, isError, isFetching, refetch } = usePlaceById(selectedId)
  const selected = useRef(selectedId)
  selected.current = selectedId
  const func = async () => {
    if (selected.current !== undefined) await refetch({ throwOnError: true })
  }
  useTreeDependencies(componentMounted, { name: 'fetchPreferredLocation', func })
  useEffect(() => setSelectedId(favourite.locationId), [favourite.locationId])

  if (!favourite.isOffered) return null
  const isBusy = isFetching || favourite.isSaving
  if (isError && !place) {
    return <LoadFailure isPart isLoading={isBusy} message={t('preferredLocation.locationFetchError')} onRetry={refetch} />
  }
  const content = () => {
    if (selectedId !== undefined && place) return <ChosenPlace place={place} styles={styles} />
    if (selectedId !== undefined && isBusy) return <Spinner style={styles.spinner} />
    return (
      <LocationPickerModal
        testID="PICKER_MODAL"
        placeholder={t('preferredLocation.locationPickerPlaceholder')}
        showIcon
        iconName="down-arrow"
        style={styles.locationPickerStyles}
        queryParams={favourite.category ? { category: favourite.category } : undefined}
        onShopSelect={(chosen: Place) => void favourite.select(chosen.id, setSelectedId)}
      />
    )
  }
  return (
    <View testID="CONTAINER" style={styles.container}>
      {icon ? (
        <FastImage source={{ uri: icon }} style={styles.icon} />
      ) : (
        <Icon name="location-pin" color={variable('featuredColor')} />
      )}
      {content()}
    </View>
  )
}

export const PreferredLocation = memoWithTexts(PreferredLocationTile, () => true)
