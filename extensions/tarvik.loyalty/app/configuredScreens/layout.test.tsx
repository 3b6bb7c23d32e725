import { getImageSize, Text } from '@app/kit'
import { act, screen } from '@testing-library/react-native'
import { PixelRatio, StyleSheet } from 'react-native'
import { showScreen } from 'tarvik.auth/test/showScreen'
import { ContainerComponent } from './layout'

jest.mock('@app/kit', () => ({ ...jest.requireActual('@app/kit'), getImageSize: jest.fn() }))

const fontScale = jest.spyOn(PixelRatio, 'getFontScale')
beforeEach(() => fontScale.mockReturnValue(1))

const size = () => StyleSheet.flatten(screen.getByTestId('box').props.style)

test("a background picture that takes long to load doesn't hide the customer's card for more than 3 seconds", async () => {
  jest.useFakeTimers()
  let arrive = (_size: { width: number; height: number }) => {}
  jest.mocked(getImageSize).mockReturnValue(new Promise(resolve => (arrive = resolve)))
  const picture = (
    <ContainerComponent uri="https://cdn.example/breakfast.jpg" testID="box">
      <Text>card</Text>
    </ContainerComponent>
  )
  showScreen(picture, {})
  expect(screen.queryByText('card')).toBeNull()
  act(() => void jest.advanceTimersByTime(3000))
  expect(screen.getByText('card')).toBeVisible()

  const { minHeight } = size()
  await act(async () => arrive({ width: 100, height: 200 }))
  expect(size().height).toBeGreaterThan(minHeight)
  expect(screen.getByText('card')).toBeVisible()
  jest.useRealTimers()
})

test.each([
  ['without a picture, a box is as high as the settings say', undefined, 1, { height: 120 }],
  ["if its picture can't be loaded, a box grows with its content", 'https://cdn.example/missing.jpg', 1, { minHeight: 120 }],
  ['with large letters, a box grows with its content', undefined, 2, { minHeight: 120 }],
])('%s', async (_, uri, scale, expected) => {
  jest.mocked(getImageSize).mockRejectedValue(new Error('offline'))
  fontScale.mockReturnValue(scale)
  showScreen(<ContainerComponent uri={uri} testID="box" style={{ container: { height: 120 } }} />, {})
  await act(async () => {})
  expect(size()).toEqual(expected)
})
