import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { copyStatics } from './copyStatics'
import { lazyScreen, setLazyScreenView } from './lazyScreen'

const Hello = ({ name }: { name: string }) => <Text>Hello {name}</Text>

beforeEach(() =>
  setLazyScreenView(({ failed, retry }) => <Text onPress={failed ? retry : undefined}>{failed ? 'failed' : 'loading'}</Text>),
)

test('asks again after a failed load, and draws at once when the code is there', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ default: Hello })
  const Screen = lazyScreen<{ name: string }>(load)
  expect(load).not.toHaveBeenCalled()

  render(<Screen name="Ada" />)
  expect(screen.getByText('loading')).toBeTruthy()
  await act(async () => {})
  await act(async () => screen.getByText('failed').props.onPress())
  expect(screen.getByText('Hello Ada')).toBeTruthy()

  screen.unmount()
  render(<Screen name="Bob" />)
  expect(screen.getByText('Hello Bob')).toBeTruthy()
  expect(load).toHaveBeenCalledTimes(2)
})

test('flags are readable before the code is loaded, also through a wrapper', () => {
  const Screen = lazyScreen(async () => ({ default: Hello }), { loginRequired: true })
  const Wrapper = copyStatics(Screen, (props: { name: string }) => <Screen {...props} />)
  expect({ ...Wrapper }).toEqual({ loginRequired: true, preload: Screen.preload })
})
