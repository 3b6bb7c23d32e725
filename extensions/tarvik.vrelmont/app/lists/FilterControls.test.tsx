import { render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { controls } from './FilterControls'

test('a range filter shows its default values even if they are numbers, not texts', () => {
  const { Component } = controls.get('range')!
  const props = { item: { attribute: 'points', type: 'range' }, onChange: () => {}, style: {} as any, TouchableComponent: View }
  render(<Component {...props} value={{ min: 60, max: 0 }} />)
  expect(['min', 'max'].map(bound => screen.getByTestId(`filter.points.${bound}`).props.value)).toEqual(['60', '0'])
})
