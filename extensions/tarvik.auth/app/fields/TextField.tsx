import { isTextKind, TextInput } from '@app/kit'
import type { FieldInputProps } from './Field'

/** A text, alone or as a field of a form (`FieldInput`). Login screens need no more than this. */
export const TextField = ({ field, value, onChange, error, style }: FieldInputProps<string>) => (
  <TextInput
    kind={isTextKind(field.type) ? field.type : 'text'}
    {...field.inputProps}
    testID={field.testID}
    accessibilityLabel={field.label}
    aria-invalid={Boolean(error)}
    placeholder={field.placeholder ?? field.label}
    // The server stores numbers as numbers, and a phone's field draws nothing but texts.
    value={String(value ?? '')}
    onChangeText={onChange}
    style={{ ...style?.textInputStyle, ...(field.type === 'longText' && severalLines) }}
  />
)

/** They begin below the field's label. */
const severalLines = { height: 160, paddingTop: 20, textAlignVertical: 'top' }
