import { AlertDialog } from '@app/device/alert/AlertDialog'
import { dev } from '@app/device/dev'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Animated, Dimensions, PixelRatio, StyleSheet } from 'react-native'
import {
  AnimatedText,
  Button,
  defaultVariables,
  Image,
  ImageBackground,
  Lightbox,
  ProgressBar,
  Switch,
  setTextDefaults,
  setVariables,
  Text,
  View,
} from '..'

const styleOf = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID, { includeHiddenElements: true }).props.style)

test.each([
  ['"h-end" aligns children to the right', 'h-end', { alignItems: 'flex-end' }],
  [
    '"h-end" also aligns children to the right in a row',
    'horizontal h-end',
    { flexDirection: 'row', justifyContent: 'flex-end' },
  ],
  ['"v-center" centres children vertically', 'v-center vertical', { flexDirection: 'column', justifyContent: 'center' }],
])('the style name %s', (_, styleName, expected) => {
  render(<View testID="view" styleName={styleName} />)
  expect(styleOf('view')).toEqual(expected)
})

it('a view with the `virtual` prop only applies its style to its child', () => {
  render(
    <View virtual style={{ margin: 1, padding: 2 }} testID="box">
      <Text testID="text" style={{ margin: 3 }} />
    </View>,
  )
  expect(screen.queryByTestId('box')).toBeNull()
  expect(styleOf('text')).toMatchObject({ margin: 3, padding: 2 })
})

it('dialogs have the same limit for enlarged letters as all other texts', () => {
  setTextDefaults({ maxFontSizeMultiplier: 1.5 })
  const alert = { id: 1, title: 'Call', message: '', buttons: ['Mitte', 'Nord', 'Ring', 'No'].map(text => ({ text })) }
  render(
    <>
      <Text>Hello</Text>
      <AlertDialog alert={alert} onClose={() => undefined} />
    </>,
  )
  for (const text of ['Hello', 'Call', 'Nord']) expect(screen.getByText(text).props.maxFontSizeMultiplier).toBe(1.5)
  setTextDefaults({})
})

it.each([
  [18, 18],
  [12, 15],
])("texts in dialogs are larger if the client's other texts are, but never smaller (%d)", (fontSize, expected) => {
  setVariables({ text: { fontSize } })
  render(<AlertDialog alert={{ id: 1, title: '', message: 'Sure?', buttons: [{ text: 'OK' }] }} onClose={() => undefined} />)
  expect(screen.getByText('Sure?')).toHaveStyle({ fontSize: expected })
  setVariables(defaultVariables)
})

it.each([
  ['texts', {}],
  ["texts that the phone's font size setting doesn't enlarge", { allowFontScaling: false }],
])('in a zoomed browser, %s get more lines, except headers and tabs', (_, textDefaults) => {
  setTextDefaults(textDefaults)
  const fontScale = jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(1)
  const [window, screenSize] = [Dimensions.get('window'), Dimensions.get('screen')]
  Dimensions.set({ window: { ...window, width: 260 }, screen: screenSize })
  render(
    <>
      <Text numberOfLines={1}>Address</Text>
      <Text numberOfLines={1} allowFontScaling={false}>
        Header
      </Text>
    </>,
  )
  setTextDefaults({})
  Dimensions.set({ window, screen: screenSize })
  fontScale.mockRestore()
  expect(screen.getByText('Address').props.numberOfLines).toBe(2)
  expect(screen.getByText('Header').props.numberOfLines).toBe(1)
})

it("screen readers read out a button's text, and a disabled button can't be pressed", () => {
  const onPress = jest.fn()
  const { rerender } = render(<Button onPress={onPress}>Redeem</Button>)
  fireEvent.press(screen.getByRole('button', { name: 'Redeem' }))
  rerender(
    <Button onPress={onPress} disabled>
      Redeem
    </Button>,
  )
  fireEvent.press(screen.getByRole('button', { name: 'Redeem' }))
  expect(onPress).toHaveBeenCalledTimes(1)
})

it('the thumb of a white switch is visible', () => {
  setVariables({ backgroundColor: '#000000' })
  render(<Switch value onTintColor="#FFFFFF" onValueChange={() => undefined} />)
  expect(screen.getByRole('switch').props.thumbTintColor).toBe('#000000')
  setVariables(defaultVariables)
})

it("a new picture replaces the placeholder of a picture that couldn't be loaded", () => {
  const picture = (uri: string) => <Image testID="image" source={{ uri }} defaultSource={{ uri: 'placeholder' }} />
  const source = () => screen.getByTestId('image', { includeHiddenElements: true }).props.source
  const { rerender } = render(picture('broken'))
  fireEvent(screen.getByTestId('image', { includeHiddenElements: true }), 'error', {})
  expect(source()).toMatchObject({ uri: 'placeholder' })
  rerender(picture('sound'))
  expect(source()).toMatchObject({ uri: 'sound' })
})

it.each([
  {
    when: 'the customer returns to the app',
    happen() {
      dev.appState.set('background')
      dev.appState.set('active')
    },
  },
  {
    when: 'the connection is back',
    happen() {
      dev.network.set({ isConnected: false })
      dev.network.set({ isConnected: true })
    },
  },
])("a picture that couldn't be loaded is requested again when $when", async ({ happen }) => {
  render(<Image alt="Cup" source={{ uri: 'https://dorva.example/cup.png' }} defaultSource={{ uri: 'placeholder' }} />)
  fireEvent(screen.getByLabelText('Cup'), 'error', {})
  expect(screen.getByLabelText('Cup').props.source).toEqual({ uri: 'placeholder' })
  await act(async () => happen())
  expect(screen.getByLabelText('Cup').props.source).toEqual({ uri: 'https://dorva.example/cup.png' })
})

it('customers with VoiceOver can close an enlarged picture', () => {
  render(<Lightbox testID="receipt" renderOpen={() => <Text>Receipt</Text>} />)
  fireEvent.press(screen.getByTestId('receipt'))
  fireEvent(screen.getByRole('button', { name: 'Close' }), 'accessibilityTap')
  expect(screen.queryByText('Receipt')).toBeNull()
})

it('pictures with http addresses are loaded over https', () => {
  const named = [{ uri: 'http://dorva.example/cup.png' }, { uri: 'http://localhost/cup.png' }]
  const pictures = named.map(source => <Image key={source.uri} alt="Cup" source={source} />)
  render(<View>{pictures}</View>)
  const asked = screen.getAllByLabelText('Cup').map(({ props }) => props.source.uri)
  expect(asked).toEqual(['https://dorva.example/cup.png', 'http://localhost/cup.png'])
})

it('a picture with text on it grows if the text needs more room', () => {
  render(<ImageBackground testID="picture" styleName="large-banner" />)
  expect(styleOf('picture').minHeight).toBeGreaterThan(0)
  expect(styleOf('picture').height).toBeUndefined()
})

test.each([
  ['a progress of 0.25 as 25 per cent', 0.25, 25],
  ['a progress above 1 as 100 per cent', 7, 100],
  ['a negative progress as 0 per cent', -1, 0],
  ['an invalid progress as 0 per cent', Number.NaN, 0],
  ['a missing progress as 0 per cent', undefined, 0],
])('screen readers announce %s', (_, progress, now) => {
  render(<ProgressBar accessibilityLabel="Points" progress={progress} />)
  expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ min: 0, max: 100, now })
})

it('a text can be moved by an animation', () => {
  const shift = new Animated.Value(7)
  render(<AnimatedText testID="moving" style={{ color: 'red', transform: [{ translateY: shift }] }} />)
  expect(styleOf('moving')).toMatchObject({ color: 'red', transform: [{ translateY: 7 }] })
})
