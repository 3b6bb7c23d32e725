import { getFontStyles } from './textStyle'
import { setVariables } from './variables'

const styles = (fontFamily: string, fontWeight = 'normal', fontStyle = 'normal') => ({ fontFamily, fontWeight, fontStyle })

test.each<[string, unknown, Parameters<typeof getFontStyles>, object]>([
  ["a text has the theme's font", 'Lato', [], styles('Lato')],
  ["a bold text has the theme's font", 'Lato', ['', '700'], styles('Lato', '700')],
  ['a text can have its own font', 'Lato', ['OpenSans', '300', 'italic'], styles('Open Sans', '300', 'italic')],
  ['a text ignores an unknown weight', 'Lato', ['Rubik', 'heavy', 'slanted'], styles('Rubik')],
  ['iPhones find a font whose name starts with several capitals', 'Lato', ['IBMPlexSans'], styles('IBM Plex Sans')],
  ['iPhones find a font whose name ends with a number', 'Lato', ['SourceSans3'], styles('Source Sans 3')],
  ["a text has no font styles if the theme's font is empty", '', ['', '700'], {}],
  ['a text has no font styles if the theme has no font', undefined, [], {}],
])('%s', (_, fontFamily, asked, font) => {
  setVariables({ text: { fontFamily } })
  expect(getFontStyles(...asked)).toEqual(font)
})
