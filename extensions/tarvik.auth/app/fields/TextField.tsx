import { TextInput } from '@app/kit'
import type { ComponentProps } from 'react'
import type { FieldInputProps, FieldType } from './Field'

type TextProps = Partial<ComponentProps<typeof TextInput>>

/** What helps to type each kind of text. */
export const textProps: Partial<Record<FieldType, TextProps>> = {
  number: { keyboardType: 'numeric' },
  email: { keyboardType: 'email-address', autoComplete: 'email', textContentType: 'emailAddress' },
  password: { secureTextEntry: true, autoComplete: 'new-password', textContentType: 'newPassword' },
  phone: { keyboardType: 'phone-pad', autoComplete: 'tel', textContentType: 'telephoneNumber' },
}

/** A text, alone or as a field of a form (`FieldInput`). Login screens need no more than this. */
export const TextField = ({ field, value, onChange, error, style }: FieldInputProps<string>) => (
  <TextInput
    autoCapitalize="none"
    autoCorrect={false}
    returnKeyType="done"
    {...textProps[field.type]}
    {...field.inputProps}
    testID={field.testID}
    accessibilityLabel={field.label}
    aria-invalid={Boolean(error)}
    placeholder={field.placeholder ?? field.label}
    // The server stores numbers as numbers, and a phone's field draws nothing but texts.
    value={String(value ?? '')}
    onChangeText={onChange}
    style={style?.textInputStyle}
  />
)
