import type { TextInput, TextKind } from '@app/kit'
import type { ComponentProps } from 'react'
import type { DateValue } from './dates'
import type { FieldError } from './useFaults'

/** The kind of input. For text fields, this is the kind of text, such as "email". */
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
  /** For fields of type "location": the category whose places are offered. Without it, the field is hidden. */
  category?: number | string
  /** For date fields: the earliest and the latest day, such as "2030-12-31". */
  minDate?: DateValue
  maxDate?: DateValue
  inputProps?: Partial<ComponentProps<typeof TextInput>>
  /** The style of the line below the field, or false for no line. */
  divider?: string | false
  /** For country fields: the countries to choose from. Defaults to those in the client's settings. */
  allowedCountryCodes?: string[]
}

/**
 * The type of `value` depends on the field: a string for texts, "YYYY-MM-DD" for dates, a boolean for switches, an object for
 * countries and places, and the chosen option for choices (the option's bare value works, too).
 */
export interface FieldInputProps<Value = unknown> {
  field: Field
  value?: Value | null
  onChange: (value: Value) => void
  error?: FieldError
  style?: {
    textInputStyle?: object
    switch?: object
    countryButton?: object
    menu?: object
    date?: object
    /** Styles switches and place pickers, and a field's description and error. */
    container?: object
    label?: object
    /** Styles long labels, which are shown above the field because they don't fit inside. */
    longName?: object
  }
}
