import { fireEvent, render, screen } from '@testing-library/react-native'
import { DropDownMenu } from './DropDownMenu'

const options = [
  { value: 0, title: 'Please choose' },
  { value: 'f', title: 'Woman' },
  { value: 'm', title: 'Man' },
]

const draw = (props: object = {}) => (
  <DropDownMenu testID="menu" options={options} titleKey="title" valueKey="value" onSelect={jest.fn()} {...props} />
)

it('a drop-down menu shows its first option until the customer chooses one', () => {
  const onSelect = jest.fn()
  render(draw({ onSelect, selected: {} }))
  expect(screen.getByRole('button', { name: 'Please choose', expanded: false })).toBeTruthy()

  fireEvent.press(screen.getByTestId('menu'))
  expect(screen.getByRole('menuitem', { selected: true })).toHaveTextContent('Please choose')
  fireEvent.press(screen.getByTestId('menu.m'))
  expect(onSelect).toHaveBeenCalledWith(options[2])
  expect(screen.queryAllByRole('menuitem')).toHaveLength(0)
})

it('a drop-down menu marks the chosen option, even if the caller has passed a copy of it', () => {
  render(draw({ selected: { value: 'f', title: 'Frau' } }))
  fireEvent.press(screen.getByRole('button', { name: 'Frau' }))
  expect(screen.getByRole('menuitem', { selected: true })).toHaveTextContent('Woman')
})

it.each([
  ['only its label, if the first option repeats it', 'Please choose', undefined],
  ['its label and the shown option', 'Gender', 'Please choose'],
])('screen readers read %s', (_, accessibilityLabel, text) => {
  render(draw({ accessibilityLabel }))
  expect(screen.getByTestId('menu').props).toMatchObject({ accessibilityLabel, accessibilityValue: { text } })
})

it("a menu without options doesn't open", () => {
  const onOpen = jest.fn()
  render(draw({ options: [], onOpen }))
  fireEvent.press(screen.getByTestId('menu'))
  expect(onOpen).not.toHaveBeenCalled()
})
