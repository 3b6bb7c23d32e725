import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { View } from 'react-native'
import { controls } from './FilterControls'

test('a range filter shows its default values even if they are numbers, not texts', () => {
  const { Component } = controls.get('range')!
  const props = { item: { attribute: 'points', type: 'range' }, onChange: () => {}, style: {} as any, TouchableComponent: View }
  render(<Component {...props} value={{ min: 60, max: 0 }} />)
  expect(['min', 'max'].map(bound => screen.getByTestId(`filter.points.${bound}`).props.value)).toEqual(['60', '0'])
})

test.each([
  ['a double tap on an option chooses it', '', 200, true],
  ['a double tap on the chosen option undoes the choice', 2, 200, false],
  ['pressing an option again later undoes the choice', '', 1000, false],
])('%s', (_, initial, pause, isChosen) => {
  jest.useFakeTimers()
  const { Component } = controls.get('radio')!
  const item = { attribute: 'shop', type: 'radio', options: [{ value: 2, name: 'Ring' }] }
  function Filter() {
    const [value, setValue] = useState<unknown>(initial)
    return <Component {...{ item, value }} onChange={(next = '') => setValue(next)} style={{} as any} TouchableComponent={View} />
  }
  render(<Filter />)
  const press = () => fireEvent.press(screen.getByTestId('filter.shop.2'))
  press()
  jest.advanceTimersByTime(pause)
  press()
  expect(screen.queryByRole('button', { selected: true }) !== null).toBe(isChosen)
})
