import { getFontStyles } from './textStyle'
import { setVariables } from './variables'

const styles = (fontFamily: string, fontWeight = 'normal', fontStyle = 'normal') => ({ fontFamily, fontWeight, fontStyle })

test.each<[unknown, Parameters<typeof getFontStyles>, object]>([
  ['Lato', [], styles('Lato')],
  ['Lato', ['', '700'], styles('Lato', '700')],
  ['Lato', ['OpenSans', '300', 'italic'], styles('Open Sans', '300', 'italic')],
  ['Lato', ['Rubik', 'heavy', 'slanted'], styles('Rubik')],
  ['', ['', '700'], {}],
  [undefined, [], {}],
])("if the theme's font is %p, getFontStyles called with %j returns %j", (fontFamily, asked, font) => {
  setVariables({ text: { fontFamily } })
  expect(getFontStyles(...asked)).toEqual(font)
})
