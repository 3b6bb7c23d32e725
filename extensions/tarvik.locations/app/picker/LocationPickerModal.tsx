import {
  Button,
  bindStyle,
  Divider,
  EmptyStateView,
  ListView,
  SearchField,
  type StyleOf,
  Text,
  TouchableOpacity,
  View,
} from '@app/kit'
import type { Id } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useState } from 'react'
import { Keyboard, useWindowDimensions } from 'react-native'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { ModalFrame } from 'tarvik.vrelmont/app/dialogs/ModalFrame'
import { usePlaceById } from '../details/usePlace'
import { ext } from '../names'
import { getAvailabilityStatus } from '../openingHours'
import type { Place } from '../places'
import { PlaceIconViewPickerItem } from '../rows/PlaceIconView'
import { t } from '../texts'
import { useDevicePosition } from '../useDevicePosition'
import { type PreferredShop, type QueryParams, usePickablePlaces } from './usePickablePlaces'

interface LocationPickerModalProps {
  onShopSelect: (place: Place) => void
  /** The chosen place, or only its id: the profile of customers without an account contains no more. */
  selectedShop?: { name?: string } | Id | null
  placeholder?: string
  /** For fields whose visible label is outside this component. */
  accessibilityLabel?: string
  /** Restricts the places, for example to a `category`. */
  queryParams?: QueryParams
  /** Listed before all other places. */
  preferredShops?: readonly PreferredShop[]
  /** Lists places that are closed temporarily or for good, but doesn't let customers choose them. */
  excludesClosed?: boolean
  showIcon?: boolean
  iconName?: string
  disabled?: boolean
  testID?: string
}

const noShops: readonly PreferredShop[] = []

/** A form field for one of the client's places. Tapping it opens the list of places. */
export const LocationPickerModal = bindStyle(ext('LocationPickerModal'))<LocationPickerModalProps>(props => {
  const { onShopSelect, selectedShop: selected, queryParams = null, preferredShops = noShops, iconName = 'pin', style } = props
  const [isModalVisible, setModalVisible] = useState(false)
  const [text, setText] = useState('')
  const { currentLocation, checkPermissionStatus } = useDevicePosition()
  const enabled = currentLocation !== undefined
  const { data: loadedShop } = usePlaceById(typeof selected === 'object' ? undefined : selected)
  const selectedShop = typeof selected === 'object' ? selected : loadedShop
  const { list, places, isLoading } = usePickablePlaces({ queryParams, preferredShops, text, position: currentLocation, enabled })

  function open() {
    setModalVisible(true)
    void checkPermissionStatus()
  }
  function close() {
    setText('')
    setModalVisible(false)
  }
  function choose(place: Place) {
    Keyboard.dismiss()
    onShopSelect(place)
    close()
  }
  const placeholder = props.placeholder ?? t('locationPickerModal.placeholder')
  const shown = selectedShop?.name ?? placeholder
  const label = props.accessibilityLabel || placeholder
  return (
    <>
      <TouchableOpacity
        testID={props.testID}
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityValue={{ text: shown === label ? undefined : shown }}
        hitSlop={{ top: 4, bottom: 4 }}
        disabled={props.disabled}
        style={style.container}
        onPress={open}
      >
        <Text numberOfLines={2} style={selectedShop?.name ? style.valueText : style.placeholderText}>
          {shown}
        </Text>
        {props.showIcon && <VrelIcon iconName={iconName} defaultIcon={iconName} style={style.icon} />}
      </TouchableOpacity>
      <ModalFrame
        isModalVisible={isModalVisible}
        closeModal={() => setModalVisible(false)}
        showCloseButton={false}
        navBarStyle={style.modalHeader}
        rightComponent={<SearchHeader text={text} onChange={setText} onClose={close} style={style} />}
      >
        <Divider styleName="line" />
        <ListView
          testID="locations.picker"
          list={list}
          data={places}
          loading={isLoading}
          renderRow={(place: Place) => (
            <PlaceIconViewPickerItem
              place={place}
              badgeStyle={style.badge}
              disabled={props.excludesClosed && !getAvailabilityStatus(place.opening_hours ?? {}).isAvailable}
              onPress={choose}
            />
          )}
          keyboardDismissMode="interactive"
          RefreshControl={RefreshControl}
          emptyView={<NothingToPick hasFailed={list.status.isError} refresh={list.refresh} />}
        />
      </ModalFrame>
    </>
  )
})

interface SearchHeaderProps {
  text: string
  onChange: (text: string) => void
  onClose: () => void
  style: StyleOf<'tarvik.locations.LocationPickerModal'>
}

function SearchHeader({ text, onChange, onClose, style }: SearchHeaderProps) {
  const { width } = useWindowDimensions()
  return (
    <View styleName="horizontal v-center" style={{ width }}>
      <View style={{ flex: 1 }}>
        <SearchField
          testID="locations.picker.search"
          placeholder={t('navBarSearchPlaceholder')}
          value={text}
          onChangeText={onChange}
          onClear={() => onChange('')}
        />
      </View>
      <Button testID="locations.picker.close" styleName="clear" hitSlop={{ top: 20, bottom: 20 }} onPress={onClose}>
        <Text allowFontScaling={false} style={style.navBarText}>
          {t('searchCancelButton')}
        </Text>
      </Button>
    </View>
  )
}

const NothingToPick = ({ hasFailed, refresh }: { hasFailed: boolean; refresh: () => void }) =>
  hasFailed ? (
    <LoadFailure message={t('locationPickerModal.errorMessage')} onRetry={refresh} />
  ) : (
    <EmptyStateView icon="about" message={t('locationPickerModal.emptyMessage')} />
  )
