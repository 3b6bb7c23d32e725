import { dev } from '@app/device/dev'
import { Image, setImageTransformer } from '@app/kit'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { PixelRatio } from 'react-native'
import { CachedPicture } from './CachedPicture'
import { resizeImageSource, setResizeImageSourceFormatString } from './resizeImageSource'
import { fitPicture, ScalableImage } from './ScalableImage'

const service = 'https://resize.example/{{transformation}}/{{width}}x{{height}}?from={{url}}&end={{url}}'
const photo = 'https://shop.example/$&/a.png?b=c&d'

describe('resizeImageSource', () => {
  beforeEach(() => jest.spyOn(PixelRatio, 'getPixelSizeForLayoutSize').mockImplementation(size => Math.round(size * 3)))
  afterEach(() => setResizeImageSourceFormatString(''))

  const addressOf = (uri: string, props = {}) => {
    setResizeImageSourceFormatString(service)
    return resizeImageSource({ source: { uri, headers: 'kept' }, ...props }).source
  }

  test('a resized picture is requested in device pixels, with the original address encoded', () => {
    const encoded = 'https%3A%2F%2Fshop.example%2F%24%26%2Fa.png%3Fb%3Dc%26d'
    expect(addressOf(photo, { style: { width: 100, height: 100 } })).toEqual({
      uri: `https://resize.example/square/300x300?from=${encoded}&end={{url}}`,
      headers: 'kept',
    })
    expect(addressOf(photo, { style: { width: 100, height: 50 } }).uri).toMatch('/fit/300x150?')
  })

  test.each([
    ['a picture with a data URL', 'data:image/png;base64,AAAA', {}],
    ['a file on the phone', 'file:///photo.jpg', {}],
    ["a picture from Android's gallery", 'content://media/1', {}],
    ['a picture that the customer has picked in a browser', 'blob:https://shop.example/1', {}],
    ['a picture that should keep its size', photo, { skipTransform: true }],
  ])('no resized copy is requested for %s', (_, uri, props) => expect(addressOf(uri, props).uri).toBe(uri))
})

test('the original picture shows if the service has no resized copy', () => {
  setResizeImageSourceFormatString(service)
  setImageTransformer(resizeImageSource)
  render(<Image testID="photo" alt="A cup" source={{ uri: photo }} />)
  const address = () => screen.getByTestId('photo').props.source.uri
  expect(address()).toMatch('https://resize.example/')
  fireEvent(screen.getByTestId('photo'), 'error')
  expect(address()).toBe(photo)
  setResizeImageSourceFormatString('')
})

test("a cached picture that couldn't be loaded is requested again when the connection is back", async () => {
  render(<CachedPicture testID="photo" source={{ uri: photo }} />)
  const addresses = () => [screen.getByTestId('photo').props.source].flat().map(source => source?.uri)
  expect(addresses()).toEqual([photo])
  fireEvent(screen.getByTestId('photo'), 'error', { nativeEvent: {} })
  expect(addresses()).not.toContain(photo)
  await act(async () => dev.network.set({ isConnected: false, isInternetReachable: false }))
  await act(async () => dev.network.set({ isConnected: true, isInternetReachable: true }))
  expect(addresses()).toEqual([photo])
})

test.each([
  ['a picture with a given width keeps its proportions', { width: 100 }, 100, 50],
  ['a wide picture in a square frame keeps its proportions', { width: 100, height: 100 }, 100, 50],
  ['a picture is never wider than its maximum width', { height: 300, maxWidth: 200 }, 200, 100],
  ['a picture without a given size has its own size', {}, 400, 200],
])('%s', (_, bounds, width, height) => expect(fitPicture({ width: 400, height: 200 }, bounds)).toEqual({ width, height }))

test('onSize is called once for each picture, however often the component renders', async () => {
  const onSize = jest.fn()
  const picture = () => (
    <ScalableImage source={{ uri: photo, width: 400, height: 200 } as any} width={100} onSize={size => onSize(size)} />
  )
  render(picture())
  await waitFor(() => expect(onSize).toHaveBeenCalledWith({ width: 100, height: 50 }))
  screen.rerender(picture())
  await act(async () => {})
  expect(onSize).toHaveBeenCalledTimes(1)
})
