import { colourOver, type Style } from '@app/kit'
import type { Theme } from 'brivola.application/app/configuration/types'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import { builtDocuments } from '../../../dev/api/features/configuration/documents'
import { getTheme } from './getTheme'

const { included } = builtDocuments.showcase as { included: { id: string; attributes: unknown }[] }
const evening = included.find(({ id }) => id === 'tarvik.vethora.evening')!.attributes as Theme

const isLight = (colour: unknown) => {
  const channels = /^rgb\((\d+), (\d+), (\d+)/.exec(colourOver('rgb(33, 25, 20)', String(colour)))
  return !!channels && channels.slice(1).every(channel => Number(channel) > 180)
}

const hasLightSurface = (style: Style): boolean =>
  Object.entries(style).some(([key, value]) =>
    value && typeof value === 'object' ? hasLightSurface(value) : /background/i.test(key) && isLight(value),
  )

test('a dark theme has light backgrounds only where every theme is white', () => {
  const style = resolveThemeStyle(evening, { 'tarvik.vethora.vethora': getTheme })
  expect(
    Object.keys(style)
      .filter(name => hasLightSurface(style[name]))
      .sort(),
  ).toEqual([
    'brivola.ui.PageIndicators',
    'brivola.ui.SimpleHtml',
    'swiperDotStyle',
    'tarvik.google-signin.VrelGoogleSigninButton',
    'tarvik.loyalty.VoucherModal',
    'tarvik.sendbird.SearchBar',
    'tarvik.sendbird.SectionHeader',
  ])
})
