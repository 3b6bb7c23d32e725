import { navigateTo, push, replace } from './navigate'

const stack = { push: jest.fn(), replace: jest.fn() }
const clock = jest.spyOn(performance, 'now')
const warn = jest.spyOn(console, 'warn').mockImplementation()
const opened = () => stack.push.mock.calls.map(([screen]) => screen)

let now = 0
/** Simulates a tap that opens a screen, `wait` ms after the previous one. */
function tap(screen: string, wait: number) {
  now += wait
  clock.mockReturnValue(now)
  push(stack, screen)
}

beforeEach(() => {
  now += 10_000
  clock.mockReturnValue(now)
  jest.clearAllMocks()
})

test.each([
  [
    'a second tap within 400 ms',
    [
      ['A', 0],
      ['A', 400],
    ],
    ['A'],
  ],
  [
    'a slow second tap',
    [
      ['A', 0],
      ['A', 401],
    ],
    ['A', 'A'],
  ],
  [
    'a third tap more than 400 ms after the first',
    [
      ['A', 0],
      ['A', 300],
      ['A', 101],
    ],
    ['A', 'A'],
  ],
  [
    'another screen in between',
    [
      ['A', 0],
      ['B', 10],
      ['A', 10],
    ],
    ['A', 'B', 'A'],
  ],
] as const)('double taps are ignored, other taps open a screen: %s', (_, taps, expected) => {
  for (const [screen, wait] of taps) tap(screen, wait)
  expect(opened()).toEqual(expected)
})

test('after `navigateTo`, `replace` ignores a second tap, even before the navigation is ready', () => {
  navigateTo<string>('A')
  replace<string>(stack, 'A')
  tap('A', 100)
  expect(stack.replace).not.toHaveBeenCalled()
  expect(opened()).toEqual([])
})

const shortcut = {
  id: '1',
  canonicalName: 'a.b.c',
  title: '',
  screens: [{ canonicalType: 'a.b.List', canonicalName: 'a.b.Grid', settings: { cols: 3 } }],
}
test.each([
  ['only the previous route', undefined, 'a.b.List', {}],
  ['its own settings', { bountyId: 7, screenSettings: { cols: 1 } }, 'a.b.List', { bountyId: 7, screenSettings: { cols: 1 } }],
  [
    "the shortcut's screen and settings",
    { shortcut, screenSettings: { cols: 1 } },
    'a.b.Grid',
    { shortcut, screenSettings: { cols: 3 } },
  ],
  ['a screen inside a navigator', { screen: 'x', params: { key: 'k' } }, 'a.b.List', { screen: 'x', params: { key: 'k' } }],
])('a screen opens with %s', (_, params, screen, expected) => {
  push<string>(stack, 'a.b.List', params)
  expect(stack.push).toHaveBeenCalledWith(screen, expected)
})

test.each([
  ['a text', 'stack', 'navigation param is missing.'],
  ['a tab bar', {}, 'You are trying to use push function on non-stack navigator'],
])('if push gets %s instead of a stack, it only logs a warning', (_, navigation: any, message) => {
  push<string>(navigation, 'A')
  expect(warn).toHaveBeenCalledWith(message)
  tap('A', 0)
  expect(opened()).toEqual(['A'])
})
