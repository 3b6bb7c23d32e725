import type { Theme } from 'brivola.application/app/configuration/types'
import { appThemeAssets, resolveIconSource } from './icons'

const theme = { icons: 'https://cdn.example/day/', iconsIncluded: ['home.png'] } as Theme

test.each([
  ['an icon can come from the theme', 'theme://home.png', { uri: 'https://cdn.example/day/home.png' }],
  ["an icon that the theme lacks isn't shown", 'theme://gift.png', undefined],
  [`an icon that the theme lacks isn't shown, even if it is called "toString"`, 'theme://toString', undefined],
  ["a theme's icon without a name isn't shown", 'theme://', undefined],
  ['an icon can come from any web address', 'https://cdn.example/cup.png', { uri: 'https://cdn.example/cup.png' }],
  ["an icon with an empty address isn't shown", '', undefined],
  ["an icon without an address isn't shown", undefined, undefined],
])('%s', (_, icon, source) => {
  appThemeAssets.updateActiveIconsMap(theme)
  expect(resolveIconSource(icon)).toEqual(source)
})
