import { act, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { Carousel } from './Carousel'

const mockPager = jest.fn((_: { onSnapToItem(index: number): void }) => null)
jest.mock('react-native-reanimated-carousel', () => ({ Carousel: (props: never) => mockPager(props) }))

test('after the last page of a slider has been removed, the dot of the new last page is active', () => {
  const slider = (pages: string[]) => (
    <Carousel width={300} height={100} dot={<View testID="dot" />} activeDot={<View testID="activeDot" />}>
      {pages.map(page => (
        <View key={page} />
      ))}
    </Carousel>
  )
  render(slider(['a', 'b', 'c']))
  act(() => mockPager.mock.lastCall![0].onSnapToItem(2))
  screen.rerender(slider(['a', 'b']))
  expect(screen.getAllByTestId(/dot/i).map(({ props }) => props.testID)).toEqual(['dot', 'activeDot'])
})
