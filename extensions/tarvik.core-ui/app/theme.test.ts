import { type Style, setVariables } from '@app/kit'
import { themeStyles } from './theme'

const group = (variables: Style) => ({ tarvik: { 'core-ui': variables } })

test.each<[string, Style, number, number]>([
  ["the group's roundness before the global one", { roundness: 20, ...group({ roundness: 8 }) }, 8, 6],
  ['the global roundness without a group', { roundness: 4 }, 4, 2],
  ['no round pictures in hardly rounded cards', { roundness: 1 }, 1, 0],
])('cards and their pictures are rounded by %s', (_case, variables, card, picture) => {
  setVariables(variables)
  expect(themeStyles['tarvik.core-ui.BaseCard']().borderRadius).toBe(card)
  expect(themeStyles['tarvik.core-ui.RewardCard']().imageStyle.borderRadius).toBe(picture)
})
