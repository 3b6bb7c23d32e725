import { adaptColor } from './adaptColor'

test.each([
  ['a negative amount makes a colour darker', -0.45, 'rgb(238, 234, 209)', 'rgb(177,174,155)'],
  ['a positive amount makes a colour lighter', 0.1, 'rgb(238, 234, 209)', 'rgb(240,236,214)'],
  ['a dark colour can be made darker', -0.4, 'rgb(26, 26, 26)', 'rgb(20,20,20)'],
  ['black can be made lighter', 0.5, '#000000', '#b4b4b4'],
  ['a colour that is made lighter by 0 % stays the same', 0, '#abc', '#aabbcc'],
  ['a lighter shade of a hex colour keeps its transparency', 0.5, '#00000080', '#b4b4b480'],
  ['a darker shade of an RGB colour keeps its transparency', -0.5, 'rgba(255, 255, 255, 0.5)', 'rgba(180,180,180,0.5)'],
  ['the darkest shade of a colour is black', -1, '#123456', '#000000'],
  ["a colour can't be made lighter by more than 100 %", 2, '#123456', undefined],
  [`a colour name such as "red" can't be made lighter`, 0.5, 'red', undefined],
  [`a colour name such as "royalblue" can't be made lighter`, 0.5, 'royalblue', undefined],
  ["a hex colour with invalid digits can't be made lighter", 0.5, '#gggggg', undefined],
  ["a hex colour with five digits can't be made lighter", 0.5, '#12345', undefined],
  ["a missing colour can't be made lighter", 0.5, undefined, undefined],
])('%s', (_, amount, colour, shade) => {
  expect(adaptColor(amount, colour)).toBe(shade)
})
