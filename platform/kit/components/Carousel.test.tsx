import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { Carousel } from './Carousel'

const mockPager = jest.fn((_: { ref: { current: object }; onSnapToItem(index: number): void }) => null)
jest.mock('react-native-reanimated-carousel', () => ({ Carousel: (props: never) => mockPager(props) }))

const slider = (pages: string[]) => (
  <Carousel width={300} height={100} dot={<View testID="dot" />} activeDot={<View testID="activeDot" />}>
    {pages.map(page => (
      <View key={page} />
    ))}
  </Carousel>
)

test('after the last page of a slider has been removed, the dot of the new last page is active', () => {
  render(slider(['a', 'b', 'c']))
  act(() => mockPager.mock.lastCall![0].onSnapToItem(2))
  screen.rerender(slider(['a', 'b']))
  expect(screen.getAllByTestId(/dot/i).map(({ props }) => props.testID)).toEqual(['dot', 'activeDot'])
})

test('customers with VoiceOver can turn the pages of a slider', () => {
  render(slider(['a', 'b', 'c']))
  const pager = { next: jest.fn(), prev: jest.fn() }
  mockPager.mock.lastCall![0].ref.current = pager
  const dots = screen.getByRole('adjustable', { value: { text: '1 / 3' } })
  fireEvent(dots, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } })
  expect(pager.next).toHaveBeenCalledTimes(1)
  fireEvent(dots, 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } })
  expect(pager.prev).toHaveBeenCalledTimes(1)
})
