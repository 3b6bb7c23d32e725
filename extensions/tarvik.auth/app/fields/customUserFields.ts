import { getExtension } from '@app/framework'
import type { AnyComponent } from '@app/kit'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { isEmptyCategory } from './emptyCategories'
import type { Choice, Field, FieldType } from './Field'
import { plainAnswer } from './sentAnswers'

/** The field for choosing one of the client's places. An app without places has none. */
export const getPlacePicker = () => getExtension<{ LocationPickerModal?: AnyComponent }>('tarvik.locations')?.LocationPickerModal

/** How the client's list of steps marks a field as one of his own. */
export const CUSTOM_FIELD = 'custom_user_field'

const typesWithInput: FieldType[] = ['text', 'number', 'bool', 'date']

/** Stands for "nothing chosen" in a list of choices. */
export const PLACEHOLDER = 'placeholder'
/** The server takes an empty text for no answer, and would have it asked for again. */
export const isNoChoice = (value: unknown) => value === PLACEHOLDER || value === ''

/** Whether the customer can fill the field in at all: nobody may be kept out of the app by one that no screen draws. */
export function hasInput({ type, metadata }: CustomUserField): boolean {
  if (type === 'select') return Boolean(metadata?.choices?.some(({ value }) => !isNoChoice(value)))
  if (type === 'location') {
    const category = metadata?.shop_category_id
    return Boolean(category && getPlacePicker()) && !isEmptyCategory(category)
  }
  return typesWithInput.includes(type)
}

/** What is sent of an answer; nothing of a list in which nothing was chosen. */
export function chosenAnswer(answer: unknown): unknown {
  const plain = plainAnswer(answer)
  return plain === PLACEHOLDER ? undefined : plain
}

/** The choices as they are offered: without a default one, the list begins with the placeholder. */
function choicesOf({ metadata }: CustomUserField, placeholder: string): Choice[] {
  const choices = Array.isArray(metadata?.choices) ? metadata.choices : []
  if (choices.some(choice => choice.default === true)) return choices
  const rest = choices[0]?.value === PLACEHOLDER ? choices.slice(1) : choices
  return [{ value: PLACEHOLDER, title: placeholder }, ...rest]
}

/** What an input has to know about a field that the client has added to his customers' profiles. */
export function describeCustomUserField(field: CustomUserField, marksRequired = false): Field {
  const { key, name, type, metadata, required } = field
  const text = metadata?.placeholder ?? name ?? ''
  const placeholder = text && required && marksRequired ? `${text} *` : text
  return {
    type,
    label: name || placeholder,
    placeholder,
    testID: `auth.input.${key}`,
    description: metadata?.description,
    category: metadata?.shop_category_id,
    inputProps: { maxLength: metadata?.max_length },
    ...(type === 'select' && { options: choicesOf(field, placeholder) }),
  }
}

/** Switches and lists have a value from the start. */
export function initialCustomValues(fields: CustomUserField[], marksRequired = false): Record<string, unknown> {
  const values = fields.map(field => {
    if (field.type === 'bool') return [field.key, field.metadata?.default === true]
    const { options = [] } = describeCustomUserField(field, marksRequired)
    return [field.key, options.find(option => option.default === true) ?? options[0]]
  })
  return Object.fromEntries(values.filter(([, value]) => value !== undefined))
}

interface FormValues {
  email?: string
  customUserFields?: Record<string, unknown>
}

/** Some fields can only be switched on by a customer with an e-mail address. */
export const isCustomUserFieldRequirementFulfilled = (field: CustomUserField, values: FormValues, user?: UserProfile): boolean =>
  !field.metadata?.requirements?.email || Boolean(values.email || user?.email)

export const getCustomUserFieldSwitchValue = (field: CustomUserField, values: FormValues, user?: UserProfile): boolean =>
  values.customUserFields?.[field.key] === true && isCustomUserFieldRequirementFulfilled(field, values, user)
