import { isTextKind, TextInput } from '@app/kit'
import type { FieldInputProps } from './Field'

/** A text input. Most forms use it through `FieldInput`. */
export const TextField = ({ field, value, onChange, error, style }: FieldInputProps<string>) => (
  <TextInput
    kind={isTextKind(field.type) ? field.type : 'text'}
    {...field.inputProps}
    testID={field.testID}
    accessibilityLabel={field.label}
    aria-invalid={Boolean(error)}
    placeholder={field.placeholder ?? field.label}
    // The server may store numbers, but on phones text inputs show only strings.
    value={String(value ?? '')}
    onChangeText={onChange}
    style={{ ...style?.textInputStyle, ...(field.type === 'longText' && severalLines) }}
  />
)

/** Leaves room for the label above the text. */
const severalLines = { height: 160, paddingTop: 20, textAlignVertical: 'top' }
