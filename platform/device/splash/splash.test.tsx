import { act, render, screen } from '@testing-library/react-native'
import { hide } from 'expo-splash-screen'
import { SplashPicture, splash } from './index.native'

jest.mock('expo-splash-screen', () => ({ hide: jest.fn() }))

test('if the start is slow, the picture takes the place of the system splash screen until the first screen is visible', () => {
  jest.useFakeTimers()
  render(<SplashPicture picture={1} width={140} colour="#ffffff" statusBar="dark-content" />)
  act(() => jest.advanceTimersByTime(1000))
  expect(hide).not.toHaveBeenCalled()
  act(() => jest.advanceTimersByTime(2000))
  expect(hide).toHaveBeenCalled()
  expect(screen.getByTestId('splash')).toBeTruthy()
  act(() => splash.hide())
  expect(screen.queryByTestId('splash')).toBeNull()
})
