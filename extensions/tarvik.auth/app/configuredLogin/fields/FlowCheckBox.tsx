import { platform } from '@app/device/platform'
import { useOnce } from '@app/framework'
import { getFontStyles, Switch, View, variable } from '@app/kit'
import type { ReactNode } from 'react'
import { CheckBox } from 'tarvik.core-ui/app/CheckBox'
import { Fault } from '../../fields/FieldParts'
import { useFault, useField } from '../form/useField'
import { type FieldProps, InputLabel } from './FieldFrame'

interface CheckBoxProps {
  name?: string
  defaultValue?: boolean
  description?: string
  checkBoxColor?: string
  checkBoxStyle?: object
  descriptionTextStyle?: object
  checkedImage?: ReactNode
  unCheckedImage?: ReactNode
  clickOpacity?: number
  testID?: string
  /** Set in the profile form. */
  isEditMode?: boolean
}

/**
 * A check box. In the login, a tick is reset whenever the box appears, so that nobody signs in with another person's consent. In
 * the profile form, it shows the saved answer.
 */
export function FlowCheckBox({ name = '', defaultValue = false, description, clickOpacity = 0.6, ...props }: CheckBoxProps) {
  const { value, isLocked, enter } = useField(name, defaultValue)
  const fault = useFault(name)
  useOnce(() => {
    if (!props.isEditMode && value !== false) enter(defaultValue)
  })
  const { fontFamily, fontWeight } = variable('text') ?? {}
  return (
    <>
      <CheckBox
        testID={props.testID || `loginFlow.checkBox.${name}`}
        isChecked={value === true}
        rightText={description}
        disabled={isLocked}
        clickOpacity={clickOpacity}
        checkBoxColor={props.checkBoxColor ?? variable('text.color')}
        rightTextStyle={{ ...getFontStyles(fontFamily, fontWeight), ...props.descriptionTextStyle }}
        checkedImage={props.checkedImage}
        unCheckedImage={props.unCheckedImage}
        style={{ paddingVertical: variable('smallGutter'), ...props.checkBoxStyle }}
        onClick={() => enter(value !== true)}
      />
      <Fault fault={fault} />
    </>
  )
}

interface SwitchProps extends FieldProps {
  defaultValue?: boolean
  trackColorOn?: string
  trackColorOff?: string
  thumbColor?: string
}

export function FlowSwitch({
  name = '',
  defaultValue = false,
  label = '',
  labelProps,
  containerStyle,
  testID,
  ...colours
}: SwitchProps) {
  const { value, isLocked, enter } = useField(name, defaultValue)
  return (
    <View styleName="horizontal v-center" style={containerStyle}>
      <View style={{ flex: 1, marginRight: variable('mediumGutter') }}>
        <InputLabel label={label} {...labelProps} />
      </View>
      <Switch
        testID={testID}
        accessibilityLabel={label || undefined}
        value={value === true}
        disabled={isLocked}
        onTintColor={colours.trackColorOn ?? variable('featuredColor')}
        tintColor={colours.trackColorOff ?? variable('lineColor')}
        thumbColor={colours.thumbColor ?? (platform.os === 'android' && !platform.browser ? variable('text.color') : undefined)}
        onValueChange={enter}
      />
    </View>
  )
}
