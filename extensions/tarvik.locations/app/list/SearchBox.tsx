import { Button, Icon, type StyleOf, TextInput, TouchableOpacity, View } from '@app/kit'
import { StyleSheet } from 'react-native'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { t } from '../texts'

interface SearchBoxProps {
  value: string
  onClear: () => void
  onChangeText?: (text: string) => void
  /** Covers the field with a button. On the map, it opens the list, which has the actual field. */
  onPress?: () => void
  autoFocus?: boolean
  style: StyleOf<'tarvik.locations.MaterialPlacesListScreen' | 'tarvik.locations.MapList'>
}

const testID = 'locations.searchBox'
const covered = { editable: false, tabIndex: -1, 'aria-hidden': true } as const

/** The search field on top of a map or above a list. */
export function SearchBox({ value, onClear, onPress, style, ...input }: SearchBoxProps) {
  const color = style.searchBarTextInput.placeholderTextColor
  const label = t('searchPlaceholder')
  return (
    <View styleName="horizontal v-center" style={{ paddingHorizontal: 12, ...style.searchBarContainer }}>
      <VrelIcon iconName="search" defaultIcon="search" color={color} />
      <TextInput
        kind="search"
        accessibilityLabel={label}
        placeholder={label}
        keyboardAppearance="dark"
        value={value}
        {...input}
        {...(onPress ? covered : { testID })}
        style={style.searchBarTextInput}
      />
      {onPress && (
        // A button, because browsers also move the focus to a field by themselves, for example when an alert opens or closes.
        <TouchableOpacity
          testID={testID}
          accessibilityRole="button"
          accessibilityLabel={label}
          accessibilityValue={{ text: value || undefined }}
          style={StyleSheet.absoluteFill}
          onPress={onPress}
        />
      )}
      {value !== '' && (
        <Button
          testID="locations.searchBox.clear"
          accessibilityLabel={t('accessibility.closeLabel')}
          style={style.searchBarButton}
          onPress={onClear}
        >
          <Icon name="close" style={{ color }} />
        </Button>
      )}
    </View>
  )
}
