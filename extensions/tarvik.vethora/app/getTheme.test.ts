import { configuration } from '@app/client/configuration/document'
import { entryOf, include, type Style, setVariables } from '@app/kit'
import type { Theme } from 'brivola.application/app/configuration/types'
import { commonThemeVariables } from 'brivola.theme/app/commonThemeVariables'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import { getTheme } from './getTheme'
import { sharedValues } from './sheet/shared'

const theme = configuration.included.find(({ type }) => type === 'brivola.core.themes')!
const { variables } = (theme.attributes as unknown as Theme).settings
const draw = (more: Style = {}) =>
  resolveThemeStyle({ ...theme.attributes, settings: { variables: { ...variables, ...more } } } as unknown as Theme, {
    'tarvik.vethora.vethora': getTheme,
  })

test('every entry of the app style can be drawn', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const style = draw()
  for (const name of Object.keys(style)) expect(entryOf(style, name)).toBeInstanceOf(Object)
  expect(warn.mock.calls.flat()).toEqual([])
  warn.mockRestore()
})

test('the style sheet has the last word about an entry that others bring too', () => {
  const style = draw()
  expect(style['brivola.navigation.List'][include]).toEqual(['subNavigation'])
  expect(style['brivola.web-view.WebViewWithShareScreen'].pdfStyle).toEqual({ flex: 1 })
})

test.each<[string, Style, Style]>([
  ['the plain numbers', {}, { buttonHeight: 55, buttonBorderRadius: 5 }],
  ['0 as a value', { buttonBaseBorderWidth: 0 }, { buttonBorderWidth: 0 }],
  ['a wider border', { buttonBaseBorderWidth: 2 }, { buttonBorderWidth: 2 }],
  ["an older theme's numbers", { buttonBaseHeight: undefined, primaryButtonHeight: { fontSize: 60 } }, { buttonHeight: 60 }],
  [
    "the client's colour in place of nobody's",
    { fullfilledRequirementIconColor: '#222222', featuredColor: 'red' },
    { fulfilledRequirementIconColor: 'red' },
  ],
  ['another dark colour', { fullfilledRequirementIconColor: '#222' }, { fulfilledRequirementIconColor: '#222' }],
  [
    'no list font without its record',
    { enableNavigationListItemText: true, navigationListItemText: undefined },
    { navigationListTextStyle: {} },
  ],
])('buttons and lists take %s', (_, more, shared) => {
  setVariables({ ...commonThemeVariables, ...variables, ...more })
  expect(sharedValues()).toMatchObject(shared)
})
