import type { TextInput, TextKind } from '@app/kit'
import type { ComponentProps } from 'react'
import type { Mark } from './useFaults'

/** A text field says what is typed there. */
export type FieldType = TextKind | 'date' | 'select' | 'bool' | 'location' | 'country'

export interface Choice {
  title: string
  value: string | number
  default?: boolean
}

/** All that an input knows of a field. Where the field stands, and who keeps its value, is the form's matter. */
export interface Field {
  type: FieldType
  /** Read aloud; shown while the field is empty, unless there is a `placeholder`. */
  label: string
  placeholder?: string
  /** The label stays in sight above what is entered: for forms that name their fields in no other way. */
  keepsLabel?: boolean
  testID?: string
  /** HTML above the input, beside a switch. */
  description?: string
  options?: Choice[]
  /** The category of places to choose from. */
  category?: number | string
  inputProps?: Partial<ComponentProps<typeof TextInput>>
  /** Variant of the line below; none at all when false. */
  divider?: string | false
  /** Of a country field; the client's settings when absent. */
  allowedCountryCodes?: string[]
}

/**
 * What a field gives and takes: a text; for a date "YYYY-MM-DD"; for a choice its option (a bare value is understood, too);
 * for a switch yes or no; for a country or place its record.
 */
export interface FieldInputProps<Value = unknown> {
  field: Field
  value?: Value | null
  onChange: (value: Value) => void
  /** What is wrong with the value, for the customer. */
  error?: Mark
  /** Of the screen; `container` is that of a place, a switch and the texts around a field, `label` and `longName` those of what stays in sight. */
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
