import { Text, TouchableOpacity } from '@app/kit'
import sortPicture from '../assets/images/sort_icon.png'
import { VrelIcon } from '../buttons/VrelIcon'

interface SortButtonProps {
  text?: string
  showIcon?: boolean
  onPress?: () => void
  style?: { button?: object; icon?: { height?: number; [key: string]: unknown }; text?: object }
}

const layout = { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, paddingVertical: 4 }
const alignedRight = { flex: 1, justifyContent: 'flex-end' }

export function SortButton({ text = '', showIcon = true, onPress, style }: SortButtonProps) {
  if (!text) return null
  return (
    <TouchableOpacity
      testID="button.sort"
      accessibilityLabel={text}
      accessibilityRole="button"
      activeOpacity={0.8}
      style={{ ...layout, ...style?.button, ...alignedRight }}
      onPress={onPress}
    >
      {showIcon && (
        <VrelIcon
          iconPath={sortPicture}
          height={style?.icon?.height || 20}
          style={{ imageIconStyle: { marginRight: 5, ...style?.icon } }}
        />
      )}
      <Text numberOfLines={2} maxFontSizeMultiplier={3} style={style?.text}>
        {text}
      </Text>
    </TouchableOpacity>
  )
}
