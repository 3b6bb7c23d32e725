import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { startStore } from 'tarvik.auth/test/startStore'
import { ScreenCardElement } from './ScreenCardElement'

test('a barcode without a width ends at the edge of the card', () => {
  const element = { key: 'customer_id', type: 'barcode', position: { x: 10, y: 35, height: 16 } }
  render(<ScreenCardElement element={element} card={{ width: 300, height: 500 }} cardStyle={{}} />)
  expect(StyleSheet.flatten(screen.getByTestId('card.customer_id').props.style)).toMatchObject({
    left: 30,
    width: 270,
    height: 80,
  })
})

test("texts and the clock don't grow with the phone's font size, so that they never cover the code", () => {
  startStore()
  for (const key of ['name', 'timestamp']) {
    render(
      <ScreenCardElement
        element={{ key }}
        user={{ id: 7, name: 'Mila Berger' }}
        card={{ width: 300, height: 500 }}
        cardStyle={{}}
      />,
    )
    expect(screen.getByText(/Mila|:/).props.allowFontScaling).toBe(false)
    screen.unmount()
  }
})
