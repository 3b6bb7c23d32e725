import { dev } from '@app/device/dev'
import { act, render, screen } from '@testing-library/react-native'
import { Text, View } from 'react-native'
import { copyStatics } from './copyStatics'
import { setLazyScreenView } from './ErrorBoundary'
import { lazyPart, lazyScreen } from './lazyScreen'

const Hello = Object.assign(({ name }: { name: string }) => <Text>Hello {name}</Text>, { loginRequired: false, title: 'Hello' })

beforeEach(() =>
  setLazyScreenView(({ failure, retry, close }) => (
    <>
      <Text onPress={failure && retry}>{failure ?? 'loading'}</Text>
      {close && <Text>close</Text>}
    </>
  )),
)
const settle = () => act(async () => {})

test("if a screen's code can't be loaded, the customer can try again", async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ default: Hello })
  const Screen = lazyScreen<{ name: string }>(load)
  expect(load).not.toHaveBeenCalled()

  render(<Screen name="Ada" />)
  expect(screen.getByText('loading')).toBeTruthy()
  await settle()
  await act(async () => screen.getByText('unreachable').props.onPress())
  expect(screen.getByText('Hello Ada')).toBeTruthy()

  screen.unmount()
  render(<Screen name="Bob" />)
  expect(screen.getByText('Hello Bob')).toBeTruthy()
  expect(load).toHaveBeenCalledTimes(2)
})

test("if a screen's code can't be loaded, it loads by itself when the connection is back", async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ default: Hello })
  const Screen = lazyScreen<{ name: string }>(load)
  dev.network.set({ isConnected: false })
  render(<Screen name="Ada" />)
  await settle()
  expect(screen.getByText('unreachable')).toBeTruthy()
  await act(async () => dev.network.set({ isConnected: true }))
  expect(screen.getByText('Hello Ada')).toBeTruthy()
})

test('a part of a screen shows nothing while its code is loading, and tries again by itself', async () => {
  jest.useFakeTimers()
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(Hello)
  const Part = lazyPart<{ name: string }>(load)
  render(<Part name="Ada" />)
  await settle()
  expect(screen.toJSON()).toBeNull()
  await act(() => jest.advanceTimersByTimeAsync(3000))
  expect(screen.getByText('Hello Ada')).toBeTruthy()
  jest.useRealTimers()
})

test('if a part of a screen fails to render, the rest stays, and the customer can retry or close the part', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation()
  let record: { points: number } | null = null
  const Points = lazyPart(async () => (_: { closeModal(): void }) => <Text>{record!.points} points</Text>)
  render(
    <View>
      <Text>Rewards</Text>
      <Points closeModal={() => undefined} />
    </View>,
  )
  await settle()
  expect(screen.getByText('Rewards')).toBeTruthy()
  expect(screen.getByText('close')).toBeTruthy()
  record = { points: 7 }
  await act(async () => screen.getByText('broken').props.onPress())
  expect(screen.getByText('7 points')).toBeTruthy()
  error.mockRestore()
})

test("the app knows whether a screen requires a login before it has loaded the screen's code", async () => {
  const Screen = lazyScreen(async () => ({ default: Hello }), { loginRequired: true })
  const Wrapper = copyStatics(Screen, (props: { name: string }) => <Screen {...props} />)
  expect({ ...Wrapper }).toEqual({ loginRequired: true, preload: Screen.preload })
  await Screen.preload()
  expect({ ...Screen }).toMatchObject({ loginRequired: true, title: 'Hello' })
})
