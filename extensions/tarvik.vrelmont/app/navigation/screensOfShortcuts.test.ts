import { loaded } from '@app/resources'
import { SHORTCUTS_SCHEMA } from 'brivola.application/app/names'
import { hideShortcuts } from 'brivola.application/app/state/actions'
import { startStore } from 'tarvik.auth/test/startStore'
import { hasVisibleScreen } from './screensOfShortcuts'

test.each([
  ['can open it', [], true],
  ["can't open it if it is hidden", ['rewards'], false],
  ["can't open it if its folder is hidden", ['more'], false],
])('if the menu has an entry for rewards, customers %s', (_, hidden, expected) => {
  const store = startStore()
  const children = { data: [{ type: SHORTCUTS_SCHEMA, id: 'rewards' }] }
  const data = [
    { type: SHORTCUTS_SCHEMA, id: 'more', attributes: {}, relationships: { children } },
    { type: SHORTCUTS_SCHEMA, id: 'rewards', attributes: { screen: 'tarvik.loyalty.BountyListScreen' } },
  ]
  store.dispatch(loaded(SHORTCUTS_SCHEMA, { data }))
  store.dispatch(hideShortcuts(hidden))
  expect(hasVisibleScreen(store.getState(), 'tarvik.loyalty.BountyListScreen')).toBe(expected)
})
