import { bindStyle } from '@app/kit'
import { type ReactNode, useState } from 'react'
import { CheckBox } from '../CheckBox'
import { vrelmont } from '../names'

interface VrelCheckBoxProps {
  checked: boolean
  onChange: (checked: boolean) => void
  /** Text on the left of the box. Without it, pass `accessibilityLabel`. */
  description?: string
  checkedImage?: ReactNode
  unCheckedImage?: ReactNode
  clickOpacity?: number
  disabled?: boolean
  accessibilityLabel?: string
  testID?: string
}

/** The check box in the theme's style. A tap changes the box at once, without waiting for the parent to change `checked`. */
export const VrelCheckBox = bindStyle(vrelmont('VrelCheckBox'))<VrelCheckBoxProps>(props => {
  const { checked, onChange, description = '', clickOpacity = 0.8, style, ...box } = props
  const [given, setGiven] = useState(checked)
  const [isChecked, setChecked] = useState(checked)
  if (given !== checked) {
    setGiven(checked)
    setChecked(checked)
  }

  function toggle() {
    onChange(!isChecked)
    setChecked(!isChecked)
  }
  return (
    <CheckBox
      {...box}
      isChecked={isChecked}
      onClick={toggle}
      leftText={description}
      clickOpacity={clickOpacity}
      checkBoxColor={style.checkBoxColor}
      leftTextStyle={style.leftTextStyle}
      style={style.checkBoxStyle}
    />
  )
})
