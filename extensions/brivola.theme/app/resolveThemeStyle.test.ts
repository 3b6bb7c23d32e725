import { setVariables, variable } from '@app/kit'
import type { Theme } from 'brivola.application/app/configuration/types'
import { Dimensions } from 'react-native'
import { resolveThemeStyle } from './resolveThemeStyle'

const theme = (variables?: object) => ({ canonicalName: 'day', settings: { variables } }) as unknown as Theme
const read = (...paths: string[]) => ({ day: () => Object.fromEntries(paths.map(path => [path, variable(path)])) })

test("a theme's variables override the default ones, and nested groups are merged", () => {
  const resolvers = read('color', 'smallGutter', 'sizes.navHeaderHeight', 'sizes.tabBarItemHeight')
  expect(resolveThemeStyle(theme({ color: 'red', sizes: { tabBarItemHeight: 50 } }), resolvers)).toEqual({
    color: 'red',
    smallGutter: 5,
    'sizes.navHeaderHeight': undefined,
    'sizes.tabBarItemHeight': 50,
  })
  expect(resolveThemeStyle(theme(), resolvers)).toMatchObject({ 'sizes.navHeaderHeight': 64, 'sizes.tabBarItemHeight': 60 })
})

test("a theme that is applied again has the window's new size", () => {
  const [window, screen] = [Dimensions.get('window'), Dimensions.get('screen')]
  Dimensions.set({ window: { ...window, width: 1180 }, screen })
  expect(resolveThemeStyle(theme(), read('sizes.window.width'))).toEqual({ 'sizes.window.width': 1180 })
  Dimensions.set({ window, screen })
})

const fail = () => {
  throw new Error('out of paint')
}

test.each<[string, Record<string, unknown>, string]>([
  ['that the build lacks', {}, 'Resolving "day" but couldn\'t be found in application.'],
  ['that is not a function', { day: {} }, 'Theme "day" is not exporting a function.'],
  ['that throws an error', { day: fail }, 'out of paint'],
])("a theme %s doesn't replace the current theme", (_, resolvers, message) => {
  setVariables({ color: 'green' })
  expect(() => resolveThemeStyle(theme({ color: 'red' }), resolvers)).toThrow(message)
  expect(variable('color')).toBe('green')
})
