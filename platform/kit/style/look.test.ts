import { groupRows } from '../components/surfaces'
import * as sizes from './deviceSizes'
import { byDevice, classifyDevice, setDevice } from './deviceSizes'
import { colourOver, readableOn, withAlpha } from './look'
import { scopedVariables, setVariables, variable } from './variables'

test.each([
  ['rgb(1, 2, 3)', 'rgba(1, 2, 3, 0.5)'],
  ['#ff000080', 'rgba(255, 0, 0, 0.5)'],
  ['royalblue', 'rgba(65, 105, 225, 0.5)'],
  ['transparent', 'transparent'],
  ['', ''],
  ['#gggggg', '#gggggg'],
  [undefined, undefined],
])('the colour %s at half opacity is %s', (colour, expected) => expect(withAlpha(colour, 0.5)).toBe(expected))

test.each([
  ['rgb(238, 234, 209)', 'rgb(216, 196, 103)', 'ink'],
  ['rgb(238, 234, 209)', 'rgb(78, 107, 48)', 'rgb(78, 107, 48)'],
  ['#000', 'gold', 'gold'],
  ['', 'gold', 'gold'],
])('on the background %s, a text with the colour %s is shown in %s', (background, colour, expected) =>
  expect(readableOn(background, colour, 'ink')).toBe(expected),
)

test.each([
  ['black', 'rgba(100, 50, 200, 0.2)', 'rgb(20, 10, 40)'],
  ['white', 'rgba(100, 50, 200, 0.2)', 'rgb(224, 214, 244)'],
  ['black', 'gold', 'rgb(255, 215, 0)'],
  ['black', 'nonsense', 'nonsense'],
])('on the background %s, the colour %s looks like %s', (background, colour, expected) =>
  expect(colourOver(background, colour)).toBe(expected),
)

it("looks up a theme variable in the extension's own group first, then among the general ones", () => {
  const scoped = scopedVariables('tarvik.core-ui')
  setVariables({ tarvik: { 'core-ui': { surface: '', roundness: 0 } }, surface: 'red', roundness: 8, chip: 'blue' })
  expect(['surface', 'roundness', 'chip', 'text.color', 'toString'].map(scoped)).toEqual(['', 0, 'blue', undefined, undefined])
  expect(variable('surface')).toBe('red')
})

it('recognises the kind of phone by its safe-area insets', () => {
  const phone = { os: 'ios', isTablet: false, width: 375, topInset: 44, bottomInset: 34 }
  expect(classifyDevice(phone)).toBe('iPhoneX')
  expect(classifyDevice({ ...phone, width: 414 })).toBe('iPhoneXR')
  expect(classifyDevice({ ...phone, isTablet: true })).toBe('default')
  expect(classifyDevice({ ...phone, os: 'android', topInset: 24 })).toBe('default')
  expect(classifyDevice({ ...phone, os: 'android' })).toBe('notchedAndroid')
})

it('uses the value for the current kind of device, or the default if there is none', () => {
  setDevice({ os: 'ios', topInset: 44, bottomInset: 34 })
  expect([byDevice({ iPhoneX: 1, default: 2 }), byDevice({ iPhoneXR: 1, default: 2 })]).toEqual([1, 2])
  expect([sizes.IPHONE_X_NOTCH_PADDING, sizes.IPHONE_X_HOME_INDICATOR_PADDING]).toEqual([24, 34])
  setDevice({})
  expect(sizes.IPHONE_X_NOTCH_PADDING).toBe(0)
})

it('groups items into rows, even if some are wider than one column', () => {
  expect(groupRows([1, 1, 2, 1, 3], 2, width => Math.min(width, 2))).toEqual([[1, 1], [2], [1], [3]])
})
