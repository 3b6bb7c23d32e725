import { dev } from '@app/device/dev'
import { getImageSize, Text } from '@app/kit'
import { act, screen } from '@testing-library/react-native'
import { Dimensions, PixelRatio, StyleSheet } from 'react-native'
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

test('with large letters, a box can be higher than its picture, so that the next component never covers its texts', async () => {
  fontScale.mockReturnValue(2)
  jest.mocked(getImageSize).mockResolvedValue({ width: 100, height: 50 })
  showScreen(<ContainerComponent uri="https://cdn.example/breakfast.jpg" testID="box" />, {})
  await act(async () => {})
  expect(size()).toEqual({ minHeight: Dimensions.get('window').width / 2 })
})

test("if a box's picture couldn't be loaded, the box gets the picture's height once the connection is back", async () => {
  jest.mocked(getImageSize).mockRejectedValueOnce(new Error()).mockResolvedValueOnce({ width: 100, height: 200 })
  showScreen(<ContainerComponent uri="https://cdn.example/breakfast.jpg" testID="box" />, {})
  await act(async () => dev.network.set({ isConnected: false, isInternetReachable: false }))
  expect(size()).toEqual({ minHeight: 300 })
  await act(async () => dev.network.set({ isConnected: true, isInternetReachable: true }))
  expect(size()).toEqual({ height: Dimensions.get('window').width * 2 })
})
