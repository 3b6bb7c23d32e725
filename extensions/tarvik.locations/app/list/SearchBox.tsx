import { Button, Icon, type StyleOf, TextInput, View } from '@app/kit'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { t } from '../texts'

interface SearchBoxProps {
  value: string
  onClear: () => void
  onChangeText?: (text: string) => void
  onFocus?: () => void
  autoFocus?: boolean
  style: StyleOf<'tarvik.locations.MaterialPlacesListScreen' | 'tarvik.locations.MapList'>
}

/** The search field on top of a map or above a list. */
export function SearchBox({ value, onClear, style, ...input }: SearchBoxProps) {
  const color = style.searchBarTextInput.placeholderTextColor
  return (
    <View styleName="horizontal v-center" style={{ paddingHorizontal: 12, ...style.searchBarContainer }}>
      <VrelIcon iconName="search" defaultIcon="search" color={color} />
      <TextInput
        kind="search"
        testID="locations.searchBox"
        accessibilityLabel={t('searchPlaceholder')}
        placeholder={t('searchPlaceholder')}
        keyboardAppearance="dark"
        value={value}
        {...input}
        style={style.searchBarTextInput}
      />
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
