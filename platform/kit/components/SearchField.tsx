import { View } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { include, type Style } from '../style/merge'
import { themeColour, variable } from '../style/variables'
import { buttonNames } from './buttonNames'
import { Icon } from './Icon'
import { TextInput, type TextInputProps } from './TextInput'
import { TouchableOpacity } from './TouchableOpacity'

type SearchFieldProps = TextInputProps & {
  value: string
  onChangeText: (text: string) => void
  onClear: () => void
}

export const SearchField = bindStyle('brivola.ui.SearchField')(
  ({ style, styleName, value, onClear, testID, ...props }: SearchFieldProps) => (
    <View style={[leafStyle(style), style.container && leafStyle(style.container)]}>
      <Icon name="search" style={style.icon} />
      <TextInput
        accessibilityRole="search"
        accessibilityLabel={props.placeholder}
        autoCorrect={false}
        returnKeyType="search"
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

export const searchFieldEntries = (): Style => ({
  'brivola.ui.SearchField': {
    [include]: ['commonVariants', 'guttersMargin'],
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 40,
      paddingHorizontal: variable('smallGutter'),
      backgroundColor: variable('searchBoxBackgroundColor') ?? themeColour('paperColor'),
    },
    input: { flex: 1, height: 40, minHeight: 0, paddingHorizontal: variable('smallGutter') },
    icon: { width: 24, height: 24 },
    clearIcon: { width: 24, height: 24 },
  },
})
