import { mergeTheme } from './mergeTheme'
import { setVariables, variable } from './variables'

it("the app's styles only override default styles with the same key", () => {
  const source = { uri: 'a' }
  const below = { list: [1, 2], kept: 1, gone: 1, picture: { uri: 'b', width: 3 } }
  const base = { a: () => below, b: () => ({ x: 1 }) }
  const own = { a: () => ({ list: [3], kept: undefined, gone: null, picture: source }), c: () => ({ y: 2 }) }
  expect(mergeTheme(base, own)).toEqual({ a: { list: [3, 2], kept: 1, gone: null, picture: source }, b: { x: 1 }, c: { y: 2 } })
  expect(below.list).toEqual([1, 2])
})

it("a theme's styles don't use another theme's variables", () => {
  const entries = { a: () => ({ color: variable('color') }) }
  setVariables({ color: 'white' })
  const day = mergeTheme(entries, {})
  setVariables({ color: 'black' })
  const night = mergeTheme(entries, {})
  expect([day.a, night.a, variable('color')]).toEqual([{ color: 'white' }, { color: 'black' }, 'black'])
  expect(day.a).toBe(day.a)
})
