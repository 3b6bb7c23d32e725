import { Text } from '@app/kit'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { startStore } from 'tarvik.auth/test/startStore'
import { IconRegistry } from './IconRegistry'
import { VrelButton } from './VrelButton'
import { VrelCheckBox } from './VrelCheckBox'
import { VrelIcon } from './VrelIcon'

const drawn = () => JSON.stringify(screen.toJSON())
const styleOf = (json: any) => [json.props.style].flat(9).reduce((all, style) => ({ ...all, ...style }), {})

afterEach(() => IconRegistry.setIcons())

describe('VrelIcon', () => {
  const mine = 'https://shop.example/mine.png'
  const jpeg = 'https://shop.example/photo.jpeg'
  const theme = { imageIconStyle: { tintColor: 'green' }, iconStyle: { color: 'green' } }

  test.each([
    ["the client's icon if there is one", { iconName: 'pin', iconPath: jpeg, defaultIcon: 'close' }, mine],
    [
      "the app's picture if the client has no icon with that name",
      { iconName: 'other', iconPath: jpeg, defaultIcon: 'close' },
      jpeg,
    ],
    [
      `the app's picture if the icon is named like a JavaScript property ("constructor")`,
      { iconName: 'constructor', iconPath: jpeg },
      jpeg,
    ],
  ])('an icon shows %s', (_, props, uri) => {
    IconRegistry.setIcons({ pin: mine })
    render(<VrelIcon {...props} style={theme} />)
    expect(drawn().match(/https[^"]*/g)).toEqual([uri])
  })

  test.each([
    ['a photo used as an icon keeps its own colours', { iconPath: jpeg }, undefined],
    ['a photo used as an icon can be given a colour', { iconPath: jpeg, color: 'red' }, 'red'],
    [`an icon whose address ends in ".JPG" has the theme's colour`, { iconPath: 'https://shop.example/PHOTO.JPG' }, 'green'],
  ])('%s', (_, props, tint) => {
    render(<VrelIcon {...props} style={theme} />)
    expect((screen.toJSON() as any).props.tintColor).toBe(tint)
  })

  test.each([
    ['an icon without a width is as wide as it is high', { width: 0, height: 30 }, { width: 30, height: 30 }],
    ['an icon without a size is 24 px wide and high', {}, { width: 24, height: 24 }],
  ])('%s', (_, props, size) => {
    render(<VrelIcon iconPath={mine} {...props} style={{ imageIconStyle: { paddingHorizontal: 12 } }} />)
    expect(styleOf(screen.toJSON())).toMatchObject(size)
  })

  test("an icon shows the app's picture if the client's icon can't be loaded", () => {
    IconRegistry.setIcons({ pin: mine })
    render(<VrelIcon iconName="pin" iconPath={jpeg} testID="icon" />)
    fireEvent(screen.getByTestId('icon', { includeHiddenElements: true }), 'error')
    expect(drawn().match(/https[^"]*/g)).toEqual([jpeg])
  })

  test("an icon that neither the client nor the app has isn't drawn", () => {
    render(<VrelIcon iconName="unknown" />)
    expect(screen.toJSON()).toBeNull()
  })
})

describe('VrelButton', () => {
  test.each([
    ['a button reacts to presses', {}, 1, 1],
    ['a button is faded and ignores presses while it loads', { loading: true }, 0, 0.3],
    ['a disabled button is faded and ignores presses', { disabled: true }, 0, 0.3],
    ['a button that only looks disabled reacts to presses', { isDisabledStyle: true }, 1, 0.3],
  ])('%s', (_, props, presses, opacity) => {
    const onPress = jest.fn()
    render(
      <VrelButton {...props} testID="button" viewStyle={{ opacity: 1 }} onPress={onPress}>
        <Text>Redeem</Text>
      </VrelButton>,
    )
    fireEvent.press(screen.getByTestId('button'), { nativeEvent: {} })
    expect(onPress.mock.calls).toEqual(Array(presses).fill([]))
    // While it loads, only the button is faded, and not the spinner above it.
    const faded = 'loading' in props ? screen.getByTestId('button') : screen.toJSON()
    expect(styleOf(faded).opacity).toBe(opacity)
  })

  test('a button hides its text while it loads, but keeps its size', () => {
    render(
      <VrelButton loading onPress={jest.fn()}>
        <Text maxFontSizeMultiplier={2}>Redeem</Text>
      </VrelButton>,
    )
    const text = screen.getByText('Redeem')
    expect(text.props).toMatchObject({ numberOfLines: 3, maxFontSizeMultiplier: 2 })
    expect(text).toHaveStyle({ opacity: 0 })
  })

  test.each([
    ["the client's limit for large letters also holds for buttons", 1.2, 1.2],
    ['buttons keep their own limit for large letters if the client has turned off the one for texts', 0, 3],
  ])('%s', (_, max_font_size_multiplier, limit) => {
    startStore().setSettings({ application: { max_font_size_multiplier } })
    render(<VrelButton onPress={jest.fn()}>Redeem</VrelButton>)
    expect(screen.getByText('Redeem').props.maxFontSizeMultiplier).toBe(limit)
  })
})

test('a check box changes at once when pressed, and also when its `checked` prop changes', () => {
  const onChange = jest.fn()
  const box = (checked: boolean) => <VrelCheckBox checked={checked} onChange={onChange} description="Terms" />
  const isChecked = () => screen.getByLabelText('Terms').props.accessibilityState.checked
  render(box(false))
  fireEvent.press(screen.getByLabelText('Terms'))
  expect([onChange.mock.calls, isChecked()]).toEqual([[[true]], true])
  screen.rerender(box(false))
  expect(isChecked()).toBe(true)
  screen.rerender(box(true))
  expect(isChecked()).toBe(true)
  screen.rerender(box(false))
  expect(isChecked()).toBe(false)
})
