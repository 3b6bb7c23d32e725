import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import RatingInlineScreen from './RatingInlineScreen'
import { RatingInlineView } from './RatingInlineView'
import { en } from './translations/en'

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

test('if the response to a rating is lost, the customer learns that it may have arrived', async () => {
  startStore()
  I18n.translations = { en: { tarvik: { ratings: en } } }
  I18n.locale = 'en'
  serve({ '/ratings/': answerWith(502, 'Bad gateway') })
  render(
    <Provider store={getStore()}>
      <RatingInlineView locationIdentifier={{ receipt_id: 'r-3' }} closeModal={jest.fn()} />
    </Provider>,
  )
  fireEvent.press(screen.getByTestId('rating.scale'))
  fireEvent.press(screen.getByText('Gut'))
  fireEvent.press(screen.getByTestId('button.send'))
  await waitFor(() => expect(dev.alert.shown?.message).toContain('may have arrived'))
})

test('if the screen is a tab, customers can rate again after they have been asked for a review on Google', async () => {
  startStore()
  serve({ '/ratings/': answerWith(200, { referral: { google: 'https://reviews.example' } }) })
  render(
    <Provider store={getStore()}>
      <RatingInlineScreen {...({ route: { key: '', name: '' } } as any)} />
    </Provider>,
  )
  fireEvent.press(screen.getByTestId('rating.scale'))
  fireEvent.press(screen.getByText('Gut'))
  fireEvent.press(screen.getByTestId('button.send'))
  fireEvent.press(await screen.findByTestId('button.google'))
  dev.appState.set('background')
  act(() => dev.appState.set('active'))
  expect(screen.getByTestId('button.send')).toBeVisible()
})
