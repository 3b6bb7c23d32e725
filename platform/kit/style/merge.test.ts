import { entryOf, include, type Style } from './merge'

it('reports a circle with its path', () => {
  const appStyle: Style = { a: { part: { [include]: ['b'] } }, b: { [include]: ['a'] } }
  expect(() => entryOf(appStyle, 'a')).toThrow('a > b > a')
})

it('counts an included name that no entry has as empty, with a warning', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  expect(entryOf({ a: { [include]: ['gone'], x: 1 } }, 'a')).toEqual({ x: 1 })
  expect(warn.mock.calls).toEqual([['The style entry "a" includes "gone", which does not exist.']])
  warn.mockRestore()
})

it('lays included records beneath, in the order of the list', () => {
  const appStyle: Style = { a: { x: 1, y: 1, part: { p: 1 } }, b: { y: 2 }, c: { [include]: ['a', 'b'], x: 3, part: { q: 1 } } }
  expect(entryOf(appStyle, 'c')).toEqual({ x: 3, y: 2, part: { p: 1, q: 1 } })
})
