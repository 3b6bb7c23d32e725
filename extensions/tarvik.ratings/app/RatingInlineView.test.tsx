import { fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { RatingInlineView } from './RatingInlineView'

test.each([
  ["the phone's back button closes the dialog", () => undefined],
  ['the customer wants to rate later', () => fireEvent.press(screen.getByTestId('button.skip'))],
])('onClose is called exactly once when %s', (_, act) => {
  startStore()
  const onClose = jest.fn()
  const { unmount } = render(
    <Provider store={getStore()}>
      <RatingInlineView onClose={onClose} closeModal={jest.fn()} />
    </Provider>,
  )
  act()
  unmount()
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('an unsent comment appears again only when the customer rates the same visit', () => {
  startStore()
  const open = (receipt_id: string) =>
    render(
      <Provider store={getStore()}>
        <RatingInlineView locationIdentifier={{ receipt_id }} closeModal={jest.fn()} />
      </Provider>,
    )
  const first = open('r-1')
  fireEvent.changeText(screen.getByTestId('input.feedback'), 'Good coffee')
  first.unmount()
  const texts = ['r-1', 'r-2'].map(receipt => {
    const { unmount } = open(receipt)
    const { value } = screen.getByTestId('input.feedback').props
    unmount()
    return value
  })
  expect(texts).toEqual(['Good coffee', ''])
})
