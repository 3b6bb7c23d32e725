import { fireEvent, render, screen } from '@testing-library/react-native'
import { Radio } from './Radio'

it("checks the option that has the group's value, even if that is 0, and reports the value of a pressed option", () => {
  const onChange = jest.fn()
  const draw = (props: object) => (
    <Radio.Group onChange={onChange} {...props}>
      <Radio value={0}>None</Radio>
      <Radio value={1}>One</Radio>
    </Radio.Group>
  )
  render(draw({}))
  expect(screen.queryByRole('button', { selected: true })).toBeNull()
  fireEvent.press(screen.getByText('None'))
  expect(onChange).toHaveBeenCalledWith(0)
  screen.rerender(draw({ value: 0, disabled: true }))
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent('None')
  fireEvent.press(screen.getByText('One'))
  expect(onChange).toHaveBeenCalledTimes(1)
})
