import { bindStyle, Text, TouchableOpacity, View } from '@app/kit'
import { vrelmont } from '../names'
import { VrelIcon } from './VrelIcon'

interface VrelCardSectionProps {
  title?: string
  description?: string
  action?: string
  onPress?: () => void
  iconName?: string
  defaultIcon?: string
  /** A picture from the app. */
  iconPath?: string | number
  testID?: string
}

const spacer = (height: number) => ({ flex: 1, height })
const header = { flexDirection: 'row', flex: 1, alignItems: 'center', marginHorizontal: 16, minHeight: 25 }
const footer = { flex: 1, justifyContent: 'center', marginHorizontal: 16, minHeight: 25 }

/** A card that describes an action, and runs it when tapped. */
export const VrelCardSection = bindStyle(vrelmont('VrelCardSection'))<VrelCardSectionProps>(props => {
  const { title = '', description = '', action = '', iconName = '', defaultIcon = '', iconPath, style } = props
  const { color, height } = style.iconStyle
  return (
    <TouchableOpacity testID={props.testID || undefined} accessibilityRole="button" onPress={props.onPress}>
      <View style={style.cardSectionViewStyle}>
        <View style={spacer(16)} />
        <View style={header}>
          <VrelIcon {...{ defaultIcon, iconName, iconPath, color, height }} />
          <Text numberOfLines={1} style={style.titleStyle}>
            {title}
          </Text>
        </View>
        <View style={spacer(16)} />
        <Text numberOfLines={4} style={style.descriptionStyle}>
          {description}
        </Text>
        <View style={spacer(20)} />
        <View style={footer}>
          <View style={style.underlineStyle}>
            <Text numberOfLines={1} style={style.actionStyle}>
              {action}
            </Text>
          </View>
        </View>
        <View style={spacer(16)} />
      </View>
    </TouchableOpacity>
  )
})
