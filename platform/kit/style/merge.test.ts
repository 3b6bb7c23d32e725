import { entryOf, include, type Style } from './merge'

it('style entries that include each other cause an error', () => {
  const appStyle: Style = { a: { part: { [include]: ['b'] } }, b: { [include]: ['a'] } }
  expect(() => entryOf(appStyle, 'a')).toThrow('a > b > a')
})

it('including an unknown style entry only causes a warning', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  expect(entryOf({ a: { [include]: ['gone'], x: 1 } }, 'a')).toEqual({ x: 1 })
  expect(warn.mock.calls).toEqual([['The style entry "a" includes "gone", which does not exist.']])
  warn.mockRestore()
})

it("a style entry's own values override included ones, and later includes override earlier ones", () => {
  const appStyle: Style = { a: { x: 1, y: 1, part: { p: 1 } }, b: { y: 2 }, c: { [include]: ['a', 'b'], x: 3, part: { q: 1 } } }
  expect(entryOf(appStyle, 'c')).toEqual({ x: 3, y: 2, part: { p: 1, q: 1 } })
})
