import { View } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { buttonNames } from './buttonNames'
import { Icon } from './Icon'
import { TextInput, type TextInputProps } from './TextInput'
import { TouchableOpacity } from './TouchableOpacity'

type SearchFieldProps = TextInputProps & {
  value: string
  onChangeText: (text: string) => void
  onClear: () => void
}

export const SearchField = bindStyle('brivola.ui.SearchField')<SearchFieldProps>(
  ({ style, styleName, value, onClear, testID, ...props }) => (
    <View style={[leafStyle(style), style.container && leafStyle(style.container)]}>
      <Icon name="search" style={style.icon} />
      <TextInput
        kind="search"
        accessibilityRole="search"
        accessibilityLabel={props.placeholder}
        {...props}
        testID={testID}
        value={value}
        style={style.input}
      />
      {value !== '' && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={buttonNames.clearText()}
          testID={testID && `${testID}.clear`}
          hitSlop={8}
          onPress={onClear}
        >
          <Icon name="clear-text" style={style.clearIcon} />
        </TouchableOpacity>
      )}
    </View>
  ),
)
