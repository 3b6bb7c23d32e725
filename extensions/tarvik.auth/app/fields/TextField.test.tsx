import { render, screen } from '@testing-library/react-native'
import { TextField } from './TextField'

test.each([
  [4, '4'],
  [0, '0'],
  [undefined, ''],
])('a stored %p is passed to the text input as "%s"', (stored, text) => {
  const field = { type: 'number', name: 'persons', label: 'Personen', testID: 'persons' } as const
  render(<TextField field={field} value={stored as never} onChange={() => undefined} />)
  expect(screen.getByTestId('persons').props.value).toBe(text)
})
