import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import type { TextKind } from '../typed'
import { TextInput } from './TextInput'

interface FormProps {
  kind: TextKind
  maxLength?: number
  onChange?: (text: string) => void
}

function Form({ onChange, ...props }: FormProps) {
  const [value, setValue] = useState('')
  const change = (text: string) => {
    setValue(text)
    onChange?.(text)
  }
  return <TextInput testID="field" value={value} onChangeText={change} {...props} />
}

const field = () => screen.getByTestId('field')

test('the field shows the text as typed, and the form receives the cleaned text', () => {
  const onChange = jest.fn()
  render(<Form kind="phone" onChange={onChange} />)
  fireEvent.changeText(field(), '+43 (0) 660/123 45 67')
  expect(onChange).toHaveBeenLastCalledWith('+436601234567')
  expect(field().props.value).toBe('+43 (0) 660/123 45 67')
})

test('a value set by the parent replaces the typed text', () => {
  const Emptied = () => <TextInput kind="coupon" testID="field" value="" onChangeText={() => undefined} />
  render(<Emptied />)
  fireEvent.changeText(field(), 'STERN5 ')
  expect(field().props.value).toBe('')
})

test("a code that is pasted with spaces isn't cut off, because the spaces are removed first", () => {
  render(<Form kind="oneTimeCode" maxLength={6} />)
  fireEvent.changeText(field(), '123 456 7')
  expect(field().props.value).toBe('123456')
  expect(field().props.maxLength).toBeUndefined()
})

test('a stored text that is too long can still be shortened letter by letter on iPhones', () => {
  render(<TextInput testID="field" value="Maximiliane" maxLength={8} />)
  // iPhones reject every change after which the text is still longer than the limit.
  expect(field().props.maxLength).toBe('Maximiliane'.length)
})

test("props override the defaults of the field's kind", () => {
  render(<TextInput kind="email" testID="field" autoComplete="username" keyboardType={undefined} />)
  expect(field().props).toMatchObject({ autoComplete: 'username', autoCapitalize: 'none' })
  expect(field().props.keyboardType).toBeUndefined()
})
