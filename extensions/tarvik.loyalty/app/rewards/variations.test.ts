import type { Bounty } from '../records'
import {
  formatVariations,
  getBountyVariations,
  getSelectedVariationsText,
  initVariationsState,
  isFullyChosen,
} from './variations'

const size = { key: 'size', name: 'Size', placeholder: 'Choose', options: [{ value: 's', label: 'Small' }] }
const colour = { key: 'colour', name: 'Colour', options: [{ value: 'red', label: 'Red' }] }
const broken = [{ key: '', options: size.options }, { key: 'none', options: [] }, { key: 'null', options: null }, null]
const reward = { id: 1, variations: { variation_groups: [size, ...broken, colour] } } as unknown as Bounty

test("the placeholder of a select field is never sent as the customer's choice", () => {
  const groups = getBountyVariations(reward)
  expect(groups.map(({ key, options }) => [key, options.length])).toEqual([
    ['size', 2],
    ['colour', 1],
  ])
  const selection = initVariationsState(groups)
  expect([formatVariations(selection), isFullyChosen(selection)]).toEqual([[{ key: 'colour', value: 'red' }], false])
  const chosen = { ...selection, size: size.options[0]! }
  expect([formatVariations(chosen)[0], isFullyChosen(chosen)]).toEqual([{ key: 'size', value: 's' }, true])
})

test.each([
  [
    'the voucher still shows the chosen milk if the reward no longer asks about milk',
    [
      { key: 'size', value: 's' },
      { key: 'milk', value: 'oat' },
    ],
    'Size: Small, milk: oat',
  ],
  [
    'the voucher shows no choices if the chosen size no longer exists',
    [
      { key: 'colour', value: 'red' },
      { key: 'size', value: 'xl' },
    ],
    null,
  ],
  ['the voucher shows no choices if the customer has made none', [], null],
])('%s', (_, variations, text) => {
  jest.spyOn(console, 'debug').mockImplementation()
  expect(getSelectedVariationsText({ variations }, reward)).toBe(text)
})
