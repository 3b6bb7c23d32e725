import { render, screen } from '@testing-library/react-native'
import { TextField } from './TextField'

test.each([
  ['a number field shows the stored number', 4, '4'],
  ['a number field shows a stored 0', 0, '0'],
  ['a number field without a stored value is empty', undefined, ''],
])('%s', (_, stored, text) => {
  const field = { type: 'number', name: 'persons', label: 'Personen', testID: 'persons' } as const
  render(<TextField field={field} value={stored as never} onChange={() => undefined} />)
  expect(screen.getByTestId('persons').props.value).toBe(text)
})
