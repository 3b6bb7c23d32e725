import { fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { RatingInlineView } from './RatingInlineView'

test.each([
  ['the phone closes the dialog', () => undefined],
  ['the customer wants to rate later', () => fireEvent.press(screen.getByTestId('button.skip'))],
])('whoever waits for the rating hears once of its end when %s', (_, act) => {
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
