import { entryOf, include, mergeTheme, type Style } from './merge'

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

it('merges the theme key by key, lists by position, and keeps what a missing value would replace', () => {
  const source = { uri: 'a' }
  const base = { a: { list: [1, 2], kept: 1, gone: 1 }, picture: { uri: 'b', width: 3 } }
  const union = { a: { list: [3], kept: undefined, gone: null }, picture: source }
  expect(mergeTheme(base, union)).toEqual({ a: { list: [3, 2], kept: 1, gone: null }, picture: source })
  expect(base.a.list).toEqual([1, 2])
})
