import { groupRows } from '../components/surfaces'
import * as sizes from './deviceSizes'
import { byDevice, classifyDevice, setDevice } from './deviceSizes'
import { colourOver, readableOn, withAlpha } from './look'
import { scopedVariables, setVariables, variable } from './variables'

test.each([
  ['an rgb colour becomes half transparent', 'rgb(1, 2, 3)', 'rgba(1, 2, 3, 0.5)'],
  ['the old opacity is replaced', '#ff000080', 'rgba(255, 0, 0, 0.5)'],
  ['a colour given by name, such as "red", becomes half transparent', 'royalblue', 'rgba(65, 105, 225, 0.5)'],
  ['"transparent" stays transparent', 'transparent', 'transparent'],
  ['an empty colour stays empty', '', ''],
  ['an invalid colour stays as it is', '#gggggg', '#gggggg'],
  ['a missing colour stays missing', undefined, undefined],
])('when the opacity of a colour is set, %s', (_, colour, expected) => expect(withAlpha(colour, 0.5)).toBe(expected))

test.each([
  ['a text colour that is hard to read on its background is replaced', 'rgb(238, 234, 209)', 'rgb(216, 196, 103)', 'ink'],
  ['a text colour that is readable on a light background stays', 'rgb(238, 234, 209)', 'rgb(78, 107, 48)', 'rgb(78, 107, 48)'],
  ['a text colour that is readable on a black background stays', '#000', 'gold', 'gold'],
  ['a text colour stays if the background is unknown', '', 'gold', 'gold'],
])('%s', (_, background, colour, expected) => expect(readableOn(background, colour, 'ink')).toBe(expected))

test.each([
  ['a half-transparent colour looks darker on a black background', 'black', 'rgba(100, 50, 200, 0.2)', 'rgb(20, 10, 40)'],
  ['a half-transparent colour looks lighter on a white background', 'white', 'rgba(100, 50, 200, 0.2)', 'rgb(224, 214, 244)'],
  ['an opaque colour looks the same on a black background', 'black', 'gold', 'rgb(255, 215, 0)'],
  ['an unknown colour name stays as it is', 'black', 'nonsense', 'nonsense'],
])('%s', (_, background, colour, expected) => expect(colourOver(background, colour)).toBe(expected))

it("an extension's own theme variables override the general ones", () => {
  const scoped = scopedVariables('tarvik.core-ui')
  setVariables({ tarvik: { 'core-ui': { surface: '', roundness: 0 } }, surface: 'red', roundness: 8, chip: 'blue' })
  expect(['surface', 'roundness', 'chip', 'text.color', 'toString'].map(scoped)).toEqual(['', 0, 'blue', undefined, undefined])
  expect(variable('surface')).toBe('red')
})

it('the kind of phone is recognised by its safe-area insets', () => {
  const phone = { os: 'ios', isTablet: false, width: 375, topInset: 44, bottomInset: 34 }
  expect(classifyDevice(phone)).toBe('iPhoneX')
  expect(classifyDevice({ ...phone, width: 414 })).toBe('iPhoneXR')
  expect(classifyDevice({ ...phone, isTablet: true })).toBe('default')
  expect(classifyDevice({ ...phone, os: 'android', topInset: 24 })).toBe('default')
  expect(classifyDevice({ ...phone, os: 'android' })).toBe('notchedAndroid')
})

it('a size can depend on the kind of phone, and has a default', () => {
  setDevice({ os: 'ios', topInset: 44, bottomInset: 34 })
  expect([byDevice({ iPhoneX: 1, default: 2 }), byDevice({ iPhoneXR: 1, default: 2 })]).toEqual([1, 2])
  expect([sizes.IPHONE_X_NOTCH_PADDING, sizes.IPHONE_X_HOME_INDICATOR_PADDING]).toEqual([24, 34])
  setDevice({})
  expect(sizes.IPHONE_X_NOTCH_PADDING).toBe(0)
})

it('items are arranged in rows, even if some are wider than one column', () => {
  expect(groupRows([1, 1, 2, 1, 3], 2, width => Math.min(width, 2))).toEqual([[1, 1], [2], [1], [3]])
})
