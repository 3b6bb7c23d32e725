import { type Style, setVariables } from '@app/kit'
import { themeStyles } from './theme'

const group = (variables: Style) => ({ tarvik: { 'core-ui': variables } })

test.each<[string, Style, number, number]>([
  ["the roundness of the extension's own variables, if set", { roundness: 20, ...group({ roundness: 8 }) }, 8, 6],
  ['the global roundness otherwise', { roundness: 4 }, 4, 2],
  ['no negative radius', { roundness: 1 }, 1, 0],
])('the corners of cards and their pictures have %s', (_case, variables, card, picture) => {
  setVariables(variables)
  expect(themeStyles['tarvik.core-ui.BaseCard']().borderRadius).toBe(card)
  expect(themeStyles['tarvik.core-ui.RewardCard']().imageStyle.borderRadius).toBe(picture)
})
