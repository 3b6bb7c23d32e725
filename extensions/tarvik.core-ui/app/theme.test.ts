import { type Style, setVariables } from '@app/kit'
import { themeStyles } from './theme'

const group = (variables: Style) => ({ tarvik: { 'core-ui': variables } })

test.each<[string, Style, number, number]>([
  ['cards and their pictures follow the corner radius set for cards', { roundness: 20, ...group({ roundness: 8 }) }, 8, 6],
  ['cards and their pictures follow the general corner radius if none is set for cards', { roundness: 4 }, 4, 2],
  ['pictures in cards never have a negative corner radius', { roundness: 1 }, 1, 0],
])('%s', (_case, variables, card, picture) => {
  setVariables(variables)
  expect(themeStyles['tarvik.core-ui.BaseCard']().borderRadius).toBe(card)
  expect(themeStyles['tarvik.core-ui.RewardCard']().imageStyle.borderRadius).toBe(picture)
})
