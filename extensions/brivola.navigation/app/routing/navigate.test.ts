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
    'a second tap within 400 ms is ignored',
    [
      ['A', 0],
      ['A', 400],
    ],
    ['A'],
  ],
  [
    'a second tap after more than 400 ms opens the screen again',
    [
      ['A', 0],
      ['A', 401],
    ],
    ['A', 'A'],
  ],
  [
    "an ignored tap doesn't restart the wait of 400 ms",
    [
      ['A', 0],
      ['A', 300],
      ['A', 101],
    ],
    ['A', 'A'],
  ],
  [
    'a screen can be opened again immediately after another screen',
    [
      ['A', 0],
      ['B', 10],
      ['A', 10],
    ],
    ['A', 'B', 'A'],
  ],
] as const)('%s', (_, taps, expected) => {
  for (const [screen, wait] of taps) tap(screen, wait)
  expect(opened()).toEqual(expected)
})

test("`push` doesn't open a screen that `navigateTo` has just opened", () => {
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
  ['a screen can be opened without parameters', undefined, 'a.b.List', {}],
  [
    'a screen gets the parameters and settings with which it was opened',
    { bountyId: 7, screenSettings: { cols: 1 } },
    'a.b.List',
    { bountyId: 7, screenSettings: { cols: 1 } },
  ],
  [
    "a menu entry's settings decide which variant of a screen opens",
    { shortcut, screenSettings: { cols: 1 } },
    'a.b.Grid',
    { shortcut, screenSettings: { cols: 3 } },
  ],
  [
    'a screen inside another navigator can be opened',
    { screen: 'x', params: { key: 'k' } },
    'a.b.List',
    { screen: 'x', params: { key: 'k' } },
  ],
])('%s', (_, params, screen, expected) => {
  push<string>(stack, 'a.b.List', params)
  expect(stack.push).toHaveBeenCalledWith(screen, expected)
})

test.each([
  ['a string', 'stack', 'navigation param is missing.'],
  ['a tab bar', {}, 'You are trying to use push function on non-stack navigator'],
])('`push` only logs a warning if it gets %s instead of a stack', (_, navigation: any, message) => {
  push<string>(navigation, 'A')
  expect(warn).toHaveBeenCalledWith(message)
  tap('A', 0)
  expect(opened()).toEqual(['A'])
})
