import { Image, type Style, Text, TouchableOpacity, View, variable } from '@app/kit'
import type { ReactNode } from 'react'
import type { ViewProps } from 'react-native'

const pictures = {
  checked: require('./assets/images/ic_check_box.png'),
  unchecked: require('./assets/images/ic_check_box_outline_blank.png'),
  indeterminate: require('./assets/images/ic_indeterminate_check_box.png'),
}

export interface CheckBoxProps extends Omit<ViewProps, 'style'> {
  isChecked: boolean
  /** Shows a third icon, for "partly checked". The colour still depends on `isChecked`. */
  isIndeterminate?: boolean
  onClick: () => void
  leftText?: string
  leftTextView?: ReactNode
  leftTextStyle?: Style
  rightText?: string
  rightTextView?: ReactNode
  rightTextStyle?: Style
  checkedImage?: ReactNode
  unCheckedImage?: ReactNode
  indeterminateImage?: ReactNode
  checkBoxColor?: string
  checkedCheckBoxColor?: string
  uncheckedCheckBoxColor?: string
  clickOpacity?: number
  disabled?: boolean
  style?: Style
}

/** A check box without the theme's style. Its text can be on the left or on the right. */
export function CheckBox(props: CheckBoxProps) {
  const { isChecked, isIndeterminate, onClick, clickOpacity, disabled, style, testID, id, nativeID } = props
  const { accessibilityLabel = props.leftText || props.rightText || undefined, accessibilityHint } = props
  return (
    <TouchableOpacity
      {...{ testID, id, nativeID, accessibilityLabel, accessibilityHint }}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isIndeterminate ? 'mixed' : isChecked, disabled }}
      onPress={() => onClick()}
      activeOpacity={clickOpacity}
      disabled={disabled}
      style={style}
    >
      <View style={row}>
        {props.leftTextView ?? <Label text={props.leftText} style={{ flex: 1, ...props.leftTextStyle }} />}
        <Box {...props} isIndeterminate={isIndeterminate} />
        {props.rightTextView ?? <Label text={props.rightText} style={{ flex: 1, marginLeft: 10, ...props.rightTextStyle }} />}
      </View>
    </TouchableOpacity>
  )
}

const row = { flexDirection: 'row', alignItems: 'center' }

const Label = ({ text, style }: { text?: string; style: object }) => (text ? <Text style={style}>{text}</Text> : null)

function Box(props: CheckBoxProps) {
  const { isChecked, checkBoxColor, checkedCheckBoxColor, uncheckedCheckBoxColor } = props
  const tintColor = (isChecked ? checkedCheckBoxColor : uncheckedCheckBoxColor) ?? checkBoxColor ?? variable('text.color')
  const draw = (source: number) => <Image source={source} style={{ width: 24, height: 24, tintColor }} />

  if (props.isIndeterminate) return props.indeterminateImage ?? draw(pictures.indeterminate)
  if (isChecked) return props.checkedImage ?? draw(pictures.checked)
  return props.unCheckedImage ?? draw(pictures.unchecked)
}
