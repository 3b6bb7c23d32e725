import type { Theme } from 'brivola.application/app/configuration/types'
import { appThemeAssets, resolveIconSource } from './icons'

const theme = { icons: 'https://cdn.example/day/', iconsIncluded: ['home.png'] } as Theme

test.each([
  ['theme://home.png', { uri: 'https://cdn.example/day/home.png' }],
  ['theme://gift.png', undefined],
  ['theme://toString', undefined],
  ['theme://', undefined],
  ['https://cdn.example/cup.png', { uri: 'https://cdn.example/cup.png' }],
  ['', undefined],
  [undefined, undefined],
])('the icon %s resolves to %j', (icon, source) => {
  appThemeAssets.updateActiveIconsMap(theme)
  expect(resolveIconSource(icon)).toEqual(source)
})
