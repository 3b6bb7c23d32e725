import { getExtension } from '@app/framework'
import type { AnyComponent } from '@app/kit'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { isPlaceholder } from '../state/readUserFields'
import { isEmptyCategory } from './emptyCategories'
import type { Choice, Field, FieldType } from './Field'
import { isNoChoice, offeredChoices } from './offeredChoices'
import { plainAnswer } from './sentAnswers'

/** Returns the component for choosing one of the client's places. Undefined in apps without places. */
export const getPlacePicker = () => getExtension<{ LocationPickerModal?: AnyComponent }>('tarvik.locations')?.LocationPickerModal

/** The `type` that the client's own fields have in the setting `signup_steps`. */
export const CUSTOM_FIELD = 'custom_user_field'

const typesWithInput: FieldType[] = ['text', 'number', 'bool', 'date']

/** Returns whether customers can fill in the field. Other fields aren't asked for, even if they are required. */
export function hasInput({ type, metadata }: CustomUserField): boolean {
  if (type === 'select') return Boolean(metadata?.choices?.some(({ value }) => !isNoChoice(value)))
  if (type === 'location') {
    const category = metadata?.shop_category_id
    return Boolean(category && getPlacePicker()) && !isEmptyCategory(category)
  }
  return typesWithInput.includes(type)
}

/** Reduces an answer to what the server stores. Undefined if nothing was chosen. */
export function chosenAnswer(answer: unknown): unknown {
  const plain = plainAnswer(answer)
  return isPlaceholder(plain) ? undefined : plain
}

/** Returns the options. Unless one of them is the default, the list starts with the placeholder. */
function optionsOf(field: CustomUserField, placeholder: string): Choice[] {
  const choices = offeredChoices(field)
  if (choices.some(choice => choice.default === true)) return choices
  const rest = isPlaceholder(choices[0]?.value) ? choices.slice(1) : choices
  return [{ value: 'placeholder', title: placeholder }, ...rest]
}

/** Describes one of the client's own fields for its input. */
export function describeCustomUserField(field: CustomUserField, marksRequired = false): Field {
  const { key, name, type, metadata, required } = field
  // An empty placeholder hides the name, but only if a description says what to enter.
  const hidesName = metadata?.placeholder === '' && Boolean(metadata.description)
  const text = hidesName ? '' : metadata?.placeholder || name || ''
  const placeholder = text && required && marksRequired ? `${text} *` : text
  return {
    type,
    label: name || placeholder,
    placeholder,
    testID: `auth.input.${key}`,
    // A switch has no placeholder, so without a description, customers wouldn't know what they agree to.
    description: metadata?.description || (type === 'bool' ? name : undefined),
    category: metadata?.shop_category_id,
    inputProps: { maxLength: metadata?.max_length },
    ...(type === 'select' && { options: optionsOf(field, placeholder) }),
  }
}

/** Returns the initial values of switches and lists, which have a value before the customer touches them. */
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

/** Some switches can only be turned on by customers with an email address. */
export const isCustomUserFieldRequirementFulfilled = (field: CustomUserField, values: FormValues, user?: UserProfile): boolean =>
  !field.metadata?.requirements?.email || Boolean(values.email || user?.email)

export const getCustomUserFieldSwitchValue = (field: CustomUserField, values: FormValues, user?: UserProfile): boolean =>
  values.customUserFields?.[field.key] === true && isCustomUserFieldRequirementFulfilled(field, values, user)

/** Returns what the form shows and sends for one of the client's own fields. */
export const answerTo = (field: CustomUserField, values: FormValues, user?: UserProfile): unknown =>
  field.type === 'bool' ? getCustomUserFieldSwitchValue(field, values, user) : values.customUserFields?.[field.key]
