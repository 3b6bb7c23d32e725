import { platform } from '@app/device/platform'
import { isTextKind, LINEHEIGHT_FACTOR, TextInput, type TextKind, variable, withAlpha } from '@app/kit'
import { entry } from '@app/resources'
import type { ComponentProps } from 'react'
import { profileFields } from '../../fields/profileFields'
import { useSubmit } from '../form/Form'
import { useFault, useField } from '../form/useField'
import { FieldFrame, type FieldProps } from './FieldFrame'

type Settings = Partial<ComponentProps<typeof TextInput>>

const limits: Record<string, Settings> = { city_code: { maxLength: 16 }, street_number: { maxLength: 32 } }

function inputStyle(fault?: object) {
  const { fontSize } = variable('text') ?? {}
  const border = (colour: string, width: number) => ({
    borderBottomWidth: width,
    borderColor: variable(fault ? 'errorColor' : colour),
  })
  return {
    backgroundColor: 'transparent',
    height: 'auto',
    minHeight: 38,
    lineHeight: fontSize * LINEHEIGHT_FACTOR,
    paddingHorizontal: 0,
    paddingVertical: variable('smallGutter'),
    placeholderTextColor: withAlpha(variable('text.color'), 0.5),
    selectionColor: withAlpha(variable('text.color'), 0.4),
    // The line below the text shows the focus. A browser's own focus ring would touch the text.
    withBorder: { ...border('featuredColor', 2), outlineWidth: 0 },
    withoutBorder: border('lineColor', fault ? 2 : 1),
  }
}

export interface TextInputProps extends FieldProps, Omit<Settings, 'style' | 'testID'> {
  /** The kind of text. By default, it depends on the field's name. */
  type?: string
  defaultValue?: string
  inputStyle?: object
  /** The form field whose error is shown. Only needed for inputs without a `name`. */
  errorField?: string
}

/** Returns the configured type, or derives it from the field's name. */
function kindOf(name: string, type?: string): TextKind {
  if (isTextKind(type) && type !== 'text') return type
  // Not `newPassword`, because customers may have to type their current password here.
  if (name.startsWith('password')) return 'password'
  const usual = entry(profileFields, name)?.type
  return isTextKind(usual) ? usual : 'text'
}

/** A text field. If it has a `name`, the form stores its text. Otherwise, pass `value` and `onChangeText`. */
export function FlowTextInput({ defaultValue = '', inputStyle: ownStyle, ...props }: TextInputProps) {
  const { name = '', errorField = name, label = '', labelProps, containerStyle, type, ...inputProps } = props
  // The client's default may be a number. Rules for the length only accept texts.
  const { value, isLocked, enter } = useField(name, String(defaultValue ?? ''))
  const fault = useFault(errorField)
  const submit = useSubmit()
  const { onSubmitEditing = platform.browser || inputProps.autoFocus ? submit : undefined, placeholder } = inputProps
  return (
    <FieldFrame {...{ name: errorField, label, labelProps, containerStyle }}>
      <TextInput
        focusHighlight
        kind={kindOf(name, type)}
        accessibilityLabel={label || placeholder}
        aria-invalid={Boolean(fault)}
        editable={!name || !isLocked}
        value={String(value ?? '')}
        onChangeText={enter}
        {...entry(limits, name)}
        {...withoutSheet(inputProps)}
        onSubmitEditing={onSubmitEditing}
        style={{ ...inputStyle(fault), ...ownStyle }}
      />
    </FieldFrame>
  )
}

/** Removes props that text inputs don't support. */
const withoutSheet = ({ openBottomSheet, closeBottomSheet, isEditMode, ...props }: Record<string, unknown>): Settings => props
