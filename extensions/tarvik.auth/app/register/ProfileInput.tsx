import { Divider, TextInput } from '@app/kit'
import type { ComponentProps } from 'react'
import { t } from '../texts'
import { FieldCaption } from './FieldCaption'
import { getPlaceholder, type PlaceholderKey } from './placeholders'
import type { TextField } from './types'
import type { Registration } from './useRegistration'

type InputProps = Partial<ComponentProps<typeof TextInput>>

interface Field {
  name: TextField
  placeholder: PlaceholderKey
  props?: InputProps
  divider?: string
  caption?: (registration: Registration) => string
}

const plain: InputProps = { autoCapitalize: 'none', autoCorrect: false }
const email: InputProps = { ...plain, keyboardType: 'email-address', autoComplete: 'email', textContentType: 'emailAddress' }
const password: InputProps = { ...plain, secureTextEntry: true, autoComplete: 'new-password', textContentType: 'newPassword' }
const words: InputProps = { autoCorrect: false }
const VISIBLE = 'line visibility-fix'

/** Who is signed in may wonder why he is asked for his address now. */
const emailCaption = ({ task }: Registration) => (task.signupMode ? '' : t('requireEmailText'))

export const textFields: Record<string, Field> = {
  email: { name: 'email', placeholder: 'email', props: email, divider: VISIBLE, caption: emailCaption },
  emailRepeat: { name: 'emailRepeat', placeholder: 'email_repeat', props: email, divider: VISIBLE },
  password: { name: 'password', placeholder: 'password', props: password, divider: VISIBLE },
  firstName: {
    name: 'firstName',
    placeholder: 'first_name',
    props: { ...words, autoComplete: 'given-name' },
    divider: VISIBLE,
  },
  lastName: {
    name: 'lastName',
    placeholder: 'last_name',
    props: { ...words, autoComplete: 'family-name' },
    divider: VISIBLE,
  },
  customer_id: { name: 'customerId', placeholder: 'customer_id', props: plain },
  city: { name: 'city', placeholder: 'city', props: words },
  city_code: {
    name: 'cityCode',
    placeholder: 'city_code',
    props: { ...plain, keyboardType: 'numeric', autoComplete: 'postal-code' },
  },
  street: { name: 'street', placeholder: 'street', props: words },
  street_number: { name: 'streetNumber', placeholder: 'street_number', props: plain },
  state: { name: 'state', placeholder: 'state', props: words },
  phone: { name: 'phone', placeholder: 'phone', props: { ...plain, keyboardType: 'phone-pad', autoComplete: 'tel' } },
}

function keyboardOf(key: string, { task }: Registration): InputProps {
  const isNumber = key === 'customer_id' && task.authSettings.attributes?.customer_id?.validators?.type === 'number'
  return isNumber ? { keyboardType: 'numeric' } : {}
}

/** One text of the customer's profile. */
export function ProfileInput({ field, registration, style }: { field: string; registration: Registration; style: any }) {
  const { name, placeholder, props, divider = 'line', caption } = textFields[field] as Field
  const text = getPlaceholder(placeholder, registration)
  return (
    <>
      <FieldCaption text={caption?.(registration) ?? ''} />
      <TextInput
        returnKeyType="done"
        testID={`auth.input.${name}`}
        accessibilityLabel={text}
        placeholder={text}
        {...props}
        {...keyboardOf(field, registration)}
        value={registration.values[name]}
        onChangeText={entered => registration.change({ [name]: entered })}
        style={style.textInputStyle}
      />
      <Divider styleName={divider} />
    </>
  )
}
