/*
 * Offers two yes-or-no fields for the login flow, a box to tick and a switch. Both read their
 * value from the surrounding form by name and write it back with an UPDATE, and both rest while
 * the form is processing. They differ when they show again: the box goes back to its default,
 * whereas the switch keeps an answer that was already given.
 */
import { platform } from '@app/device/platform'
import { Switch as KitSwitch, View, variable } from '@app/kit'
import { type ReactNode, useEffect } from 'react'
import { CheckBox as PlainCheckBox } from 'tarvik.core-ui/app/CheckBox'
import { getFontStyles } from 'tarvik.vethora/app/fonts/getFontStyles'
import { useForm, useFormDispatch } from '../../fields/formState'
import { Fault, type FieldProps, InputLabel, useFault } from './FieldFrame'

/**
 * The colour falls back to the theme's text colour. Both style objects are spread after the
 * built-in styles, so what a caller gives wins.
 */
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
}

/** A box to tick. It begins anew each time it shows: a consent has to be given by who reads it. */
export function CheckBox({ name = '', defaultValue = false, description, clickOpacity = 0.6, ...props }: CheckBoxProps) {
  const dispatch = useFormDispatch()
  // Only true counts as ticked. A press writes the opposite of that test, so undefined turns into
  // true and true into false.
  const { value, processing } = useForm<boolean>(name, { defaultValue })
  const fault = useFault(name)
  // Without a form around it there is no dispatch, and a press changes nothing. With one, the
  // effect below overwrites even an earlier answer: a stored true becomes false when the box shows
  // anew with the default false.
  const write = (checked: boolean) => dispatch?.({ type: 'UPDATE', name, value: checked })
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first showing sets the default
  useEffect(() => void write(defaultValue), [])
  // The theme may have no text entry; the empty object keeps the destructuring from throwing.
  const { fontFamily, fontWeight } = variable('text') ?? {}
  return (
    <>
      <PlainCheckBox
        testID={props.testID || `loginFlow.checkBox.${name}`}
        isChecked={value === true}
        rightText={description}
        disabled={processing}
        clickOpacity={clickOpacity}
        checkBoxColor={props.checkBoxColor ?? variable('text.color')}
        rightTextStyle={{ ...getFontStyles(fontFamily, fontWeight), ...props.descriptionTextStyle }}
        checkedImage={props.checkedImage}
        unCheckedImage={props.unCheckedImage}
        style={{ paddingVertical: variable('smallGutter'), ...props.checkBoxStyle }}
        onClick={() => write(value !== true)}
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

/** Yes or no. */
export function Switch({
  name = '',
  defaultValue = false,
  label = '',
  labelProps,
  containerStyle,
  testID,
  ...colours
}: SwitchProps) {
  const dispatch = useFormDispatch()
  // The effect below writes only a value that equals the default, which puts an untouched switch
  // into the form. A true entered earlier differs from the default false and stays as it is.
  const { value, processing } = useForm<boolean>(name, { defaultValue })
  // The kit's switch reports its new position, so that is stored directly instead of being worked
  // out from the old value.
  const write = (isOn: boolean) => dispatch?.({ type: 'UPDATE', name, value: isOn })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the field stands in the form from its first showing on
  useEffect(() => void (value === defaultValue && write(value)), [])
  // An empty label gives no accessibility label at all, rather than an empty one. The theme's
  // thumb colour is used only on Android outside a browser; elsewhere an unset colour is left to
  // the switch itself.
  return (
    <View styleName="horizontal v-center" style={containerStyle}>
      <View style={{ flex: 1, marginRight: variable('mediumGutter') }}>
        <InputLabel label={label} {...labelProps} />
      </View>
      <KitSwitch
        testID={testID}
        accessibilityLabel={label || undefined}
        value={value === true}
        disabled={processing}
        onTintColor={colours.trackColorOn ?? variable('featuredColor')}
        tintColor={colours.trackColorOff ?? variable('lineColor')}
        thumbColor={colours.thumbColor ?? (platform.os === 'android' && !platform.browser ? variable('text.color') : undefined)}
        onValueChange={write}
      />
    </View>
  )
}
