import { Text, View } from '@app/kit'
import { type Id, isSameId } from '@app/resources'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { t } from '../texts'
import { useFavouriteLocation } from './useFavouriteLocation'

/** A button that makes this place the customer's favourite. If it already is, shows a text that says so. */
export function PreferredLocationButton({ locationId }: { locationId: Id }) {
  const favourite = useFavouriteLocation()
  if (!favourite.isOffered) return null
  if (isSameId(favourite.locationId, locationId)) {
    return (
      <Text testID="SELECTED_LOCATION_LABEL" styleName="h-center md-gutter-vertical">
        ({t('preferredLocation.selectButton.selectedLabel')})
      </Text>
    )
  }
  return (
    <View styleName="md-gutter-vertical">
      <VrelButton testID="FAVOURITE_BUTTON" loading={favourite.isSaving} onPress={() => void favourite.select(locationId)}>
        {t('preferredLocation.selectButton.selectLabel')}
      </VrelButton>
    </View>
  )
}
