import { adaptColor } from './adaptColor'

test.each([
  [-0.45, 'rgb(238, 234, 209)', 'rgb(177,174,155)'],
  [0.1, 'rgb(238, 234, 209)', 'rgb(240,236,214)'],
  [-0.4, 'rgb(26, 26, 26)', 'rgb(20,20,20)'],
  [0.5, '#000000', '#b4b4b4'],
  [0, '#abc', '#aabbcc'],
  [0.5, '#00000080', '#b4b4b480'],
  [-0.5, 'rgba(255, 255, 255, 0.5)', 'rgba(180,180,180,0.5)'],
  [-1, '#123456', '#000000'],
  [2, '#123456', undefined],
  [0.5, 'red', undefined],
  [0.5, 'royalblue', undefined],
  [0.5, '#gggggg', undefined],
  [0.5, '#12345', undefined],
  [0.5, undefined, undefined],
])('adaptColor(%s, %s) returns %s', (amount, colour, shade) => {
  expect(adaptColor(amount, colour)).toBe(shade)
})
