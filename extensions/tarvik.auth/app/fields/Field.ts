import type { TextInput, TextKind } from '@app/kit'
import type { ComponentProps } from 'react'
import type { Mark } from './useFaults'

/** Text fields name the kind of text, such as "email". */
export type FieldType = TextKind | 'date' | 'select' | 'bool' | 'location' | 'country'

export interface Choice {
  title: string
  value: string | number
  default?: boolean
}

/** Everything that an input needs to know about its field. The form keeps the value. */
export interface Field {
  type: FieldType
  /** For screen readers. Also shown while the field is empty, unless there is a `placeholder`. */
  label: string
  placeholder?: string
  /** Keeps the label visible above a filled field. For forms that don't show the field's name elsewhere. */
  keepsLabel?: boolean
  testID?: string
  /** HTML, shown above the input or beside a switch. */
  description?: string
  options?: Choice[]
  /** For places: the category to choose from. */
  category?: number | string
  inputProps?: Partial<ComponentProps<typeof TextInput>>
  /** The style of the line below the field, or false for no line. */
  divider?: string | false
  /** For countries. Defaults to the client's settings. */
  allowedCountryCodes?: string[]
}

/**
 * The type of `value` depends on the field: a text, "YYYY-MM-DD" for a date, a boolean for a switch, a record for a country or
 * place, and the chosen option for a choice (the option's bare value works, too).
 */
export interface FieldInputProps<Value = unknown> {
  field: Field
  value?: Value | null
  onChange: (value: Value) => void
  error?: Mark
  /** `container` is for places, switches and texts around a field. `label` and `longName` are for labels that stay visible. */
  style?: {
    textInputStyle?: object
    switch?: object
    countryButton?: object
    menu?: object
    date?: object
    container?: object
    label?: object
    longName?: object
  }
}
